namespace Mobbi;

/// <summary>
/// Ears of an animal that is an <see cref="AbstractCharacter"/>. Each time, flicks the left ear (30 %), the right ear (42 %) or both (28
/// %).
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
