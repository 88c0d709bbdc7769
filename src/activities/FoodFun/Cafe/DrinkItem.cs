namespace Mobbi.FoodFun;

/// <summary>A glass that gets a top of cream in the mixer, and loses it at the first sip.</summary>
public sealed class DrinkItem : FoodItem
{
    public SceneObject creamTop = null!;

    public override bool IsMixed
    {
        set => SetCreamTopActive(base.IsMixed = value);
    }

    public override void ShowBitten() => SetCreamTopActive(false);

    public void SetCreamTopActive(bool active) => creamTop.IsActive = active;
}
