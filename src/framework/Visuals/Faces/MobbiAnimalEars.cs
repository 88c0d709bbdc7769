namespace Mobbi;

/// <summary>
/// Ears of an <see cref="AbstractCharacter"/>. Flicks the left ear with 30 % probability, the right ear with 42 % and both with 28 %.
/// </summary>
public class MobbiAnimalEars : AbstractAnimalEars
{
    protected override (bool Left, bool Right) PickEars()
    {
        if (GameRandom.NextValue < .3f) return (true, false);
        // Draws a second random number.
        return GameRandom.NextValue < .6f ? (false, true) : (true, true);
    }
}
