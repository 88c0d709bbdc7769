namespace Mobbi.FoodFun;

/// <summary>
/// Entry of the order sheet: the portrait of a customer above the ordered cake, with a star once the customer has been served.
/// </summary>
public sealed class CustomerOrder : Component
{
    /// <summary>Width of an entry, in canvas units.</summary>
    public const float Width = 56;

    const float BaseScale = .93f;

    public UiImage customerSprite = null!;
    public UiImage orderSprite = null!;
    public SceneObject star = null!;

    /// <summary>Group with both pictures, which fades them in and out.</summary>
    public UiGroup pictures = null!;

    /// <summary>Clears the entry and moves it to a column.</summary>
    /// <param name="column">Number of the column, counted from the centre of the sheet. Negative to the left.</param>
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

    /// <summary>Fades the pictures out while the entry tumbles. Called when its star leaves the sheet.</summary>
    public void SpinAway()
    {
        Tweening.OverTime(this, .8f, progress => pictures.Alpha = 1 - progress);
        Tweening.OverTime(this, 1, progress =>
        {
            Vector3 rotated = new(1, MathF.Cos(4 * MathF.Tau * progress), 1);
            Transform.LocalScale = rotated * (BaseScale + .05f * Curves.Arc(progress));
        });
    }
}
