namespace Mobbi;

/// <summary>The ears of an older animal: the left one 30 times in a hundred, the right one 42 times, both 28 times.</summary>
public class MobbiAnimalEars : AbstractAnimalEars
{
    protected override (bool Left, bool Right) Pick() =>
        Chance.Value < .3f ? (true, false) : Chance.Value < .6f ? (false, true) : (true, true);
}
