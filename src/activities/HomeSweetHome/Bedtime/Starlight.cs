namespace Mobbi.HomeSweetHome;

/// <summary>Component for a night light that projects stars onto the wall of the nursery. A tap turns it on or off.</summary>
public sealed class Starlight : BaseProp
{
    /// <summary>Parent of the light and the projected stars. Active while the night light is on.</summary>
    public SceneObject vfx = null!;

    /// <summary>Projected stars on the wall, which sway slightly.</summary>
    public Transform[] stars = [];

    public bool IsOn => vfx.IsActive;

    public void On() => vfx.IsActive = true;

    public void Off() => vfx.IsActive = false;

    /// <summary>Turns the night light on or off, and returns whether it is now on.</summary>
    public bool Toggle()
    {
        if (IsOn) Off();
        else On();
        return IsOn;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsOn) return;
        for (int i = 0; i < stars.Length; i++)
        {
            float phase = (float)Time.Now * .5f + 2 * i;
            stars[i].LocalEulerAngles = new(0, 0, 14 * MathF.Sin(phase));
        }
    }
}
