namespace Mobbi.Tottle;

/// <summary>Ears of an animal figure. Each time, flicks the left ear (30 %), the right ear (30 %) or both (40 %).</summary>
public class TottleAnimalEars : AbstractAnimalEars
{
    protected override (bool Left, bool Right) PickEars() => GameRandom.NextValue switch
    {
        < .3f => (true, false),
        >= .6f => (true, true),
        _ => (false, true),
    };
}
