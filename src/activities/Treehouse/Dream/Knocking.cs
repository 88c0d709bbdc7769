namespace Mobbi.Treehouse;

/// <summary>Reaction of the doors, ladders and baskets in a dream tree that the dreaming child cannot reach.</summary>
static class Knocking
{
    /// <summary>Plays the sound of a knock on wood. A door also rattles.</summary>
    public static void PlayKnock(this Component component)
    {
        (component as Flap)?.PlayRattle();
        Sound.Play("sfx_wood_knock", component.Transform);
    }
}
