namespace Mobbi.FoodFun;

/// <summary>A drink. It gets a cream topping in the mixer, and loses it at the first sip.</summary>
public sealed class DrinkItem : FoodItem
{
    public SceneObject creamTop = null!;

    public override bool IsMixed
    {
        set
        {
            base.IsMixed = value;
            SetCreamTopActive(value);
        }
    }

    public override void ShowBitten() => SetCreamTopActive(false);

    public void SetCreamTopActive(bool active) => creamTop.IsActive = active;
}
