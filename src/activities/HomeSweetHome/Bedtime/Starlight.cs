namespace Mobbi.HomeSweetHome;

/// <summary>The night light, which throws stars all over the nursery.</summary>
public sealed class Starlight : BaseProp
{
    /// <summary>Lit while it is on.</summary>
    public SceneObject vfx = null!;

    public bool IsOn => vfx.IsActive;

    public void On() => vfx.IsActive = true;

    public void Off() => vfx.IsActive = false;

    public bool Toggle()
    {
        if (IsOn) Off();
        else On();
        return IsOn;
    }
}
