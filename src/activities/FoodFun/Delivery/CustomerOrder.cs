namespace Mobbi.FoodFun;

/// <summary>One entry of the order sheet: a face above a cake, and a star once that is served.</summary>
public sealed class CustomerOrder : Component
{
    public const float Width = 56;

    const float BaseScale = .93f;

    public UiImage customerSprite = null!;
    public UiImage orderSprite = null!;
    public SceneObject star = null!;

    /// <summary>Fades the pictures in and out.</summary>
    public UiGroup pictures = null!;

    /// <param name="column">How many entries to the right of the middle.</param>
    public void Wipe(float column)
    {
        Tweening.Kill(this);
        star.IsActive = false;
        Object.IsActive = false;
        var rect = this.Require<UiRect>();
        rect.AnchoredPosition = rect.AnchoredPosition.With(x: column * Width);
    }

    public void Write(Texture customer, Texture order)
    {
        Object.IsActive = true;
        customerSprite.Texture = customer;
        orderSprite.Texture = order;
        Tweening.OverTime(this, .5f, progress => Transform.LocalScale = new(BaseScale * Easing.Back.Out(progress)));
        Tweening.OverTime(this, .6f, progress => pictures.Alpha = progress);
    }

    /// <summary>Its star has left it: it tumbles head over heels and comes to rest blank.</summary>
    public void SpinAway()
    {
        Tweening.OverTime(this, .8f, progress => pictures.Alpha = 1 - progress);
        Tweening.OverTime(this, 1,
            progress => Transform.LocalScale =
            new Vector3(1, MathF.Cos(4 * MathF.Tau * progress), 1) * (BaseScale + .05f * Curves.Arc(progress)));
    }
}
