namespace Mobbi.Treehouse;

/// <summary>Extension method for the feedback to a tap on a door, ladder or basket that the dreaming child cannot reach.</summary>
static class Knocking
{
    /// <summary>Plays a knocking sound at the tapped object. If the object is a door, it also rattles.</summary>
    public static void PlayKnock(this Component component)
    {
        (component as Flap)?.PlayRattle();
        Sound.Play("sfx_wood_knock", component.Transform);
    }
}
