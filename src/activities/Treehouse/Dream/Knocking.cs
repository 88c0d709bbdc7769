namespace Mobbi.Treehouse;

/// <summary>
/// Extension method that gives feedback when the player taps a door, ladder or basket that the dreaming kid cannot reach.
/// </summary>
static class Knocking
{
    /// <summary>Plays a knocking sound at an object. A door also rattles.</summary>
    public static void PlayKnock(this Component component)
    {
        (component as Flap)?.PlayRattle();
        Sound.Play("sfx_wood_knock", component.Transform);
    }
}
