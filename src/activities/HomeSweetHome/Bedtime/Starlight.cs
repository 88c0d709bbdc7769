namespace Mobbi.HomeSweetHome;

/// <summary>Night light that projects stars onto the nursery wall. Toggled by a tap.</summary>
public sealed class Starlight : BaseProp
{
    /// <summary>Parent object of the light and the projected stars. Active while the night light is on.</summary>
    public SceneObject vfx = null!;

    /// <summary>Stars projected onto the wall, which sway gently.</summary>
    public Transform[] stars = [];

    public bool IsOn => vfx.IsActive;

    public void On() => vfx.IsActive = true;

    public void Off() => vfx.IsActive = false;

    /// <summary>Toggles the night light, and returns whether it is now on.</summary>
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
