namespace Mobbi.HomeSweetHome;

/// <summary>The night light, which throws stars all over the nursery.</summary>
public sealed class Starlight : BaseProp
{
    /// <summary>Lit while it is on.</summary>
    public SceneObject vfx = null!;

    /// <summary>What it throws on the wall; they sway a little.</summary>
    public Transform[] stars = [];

    public bool IsOn => vfx.IsActive;

    public void On() => vfx.IsActive = true;

    public void Off() => vfx.IsActive = false;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsOn) return;
        for (int i = 0; i < stars.Length; i++) stars[i].LocalAngles = new(0, 0, 14 * MathF.Sin((float)Time.Now * .5f + 2 * i));
    }

    public bool Toggle()
    {
        if (IsOn) Off();
        else On();
        return IsOn;
    }
}
