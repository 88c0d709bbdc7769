namespace Mobbi.FoodFun;

/// <summary>
/// Entry on the order sheet: a customer's portrait above the cake they ordered. Gets a star once the cake has been delivered.
/// </summary>
public sealed class CustomerOrder : Component
{
    /// <summary>Width of an order on the sheet, in canvas units.</summary>
    public const float Width = 56;

    const float BaseScale = .93f;

    public UiImage customerSprite = null!;
    public UiImage orderSprite = null!;
    public SceneObject star = null!;

    /// <summary>UI group for fading the portrait and the cake in and out.</summary>
    public UiGroup pictures = null!;

    /// <summary>Clears the order and moves it to a column.</summary>
    /// <param name="column">Column offset from the centre of the order sheet, negative to the left. Can be fractional.</param>
    public void ResetToColumn(float column)
    {
        Tweening.Kill(this);
        star.IsActive = false;
        Object.IsActive = false;
        var rect = this.Require<UiRect>();
        rect.AnchoredPosition = rect.AnchoredPosition.With(x: column * Width);
    }

    public void ShowOrder(Texture customer, Texture order)
    {
        Object.IsActive = true;
        customerSprite.Texture = customer;
        orderSprite.Texture = order;
        Tweening.OverTime(this, seconds: .5f, progress => Transform.LocalScale = new(BaseScale * Easing.Back.Out(progress)));
        Tweening.OverTime(this, seconds: .6f, progress => pictures.Alpha = progress);
    }

    /// <summary>Spins the order and fades out its pictures as its star leaves the order sheet.</summary>
    public void HideWithSpin()
    {
        Tweening.OverTime(this, seconds: .8f, progress => pictures.Alpha = 1 - progress);
        Tweening.OverTime(this, seconds: 1, progress =>
        {
            Vector3 rotated = new(1, MathF.Cos(4 * MathF.Tau * progress), 1);
            Transform.LocalScale = rotated * (BaseScale + .05f * Curves.Arc(progress));
        });
    }
}
