namespace Mobbi.FoodFun;

/// <summary>Café drink. The mixer adds a cream topping, which disappears with the first sip.</summary>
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
