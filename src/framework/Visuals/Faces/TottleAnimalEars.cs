namespace Mobbi.Tottle;

/// <summary>Ears of an animal figure. Flicks one ear with 30 % probability each and both with 40 %.</summary>
public class TottleAnimalEars : AbstractAnimalEars
{
    protected override (bool Left, bool Right) PickEars() => GameRandom.NextValue switch
    {
        < .3f => (true, false),
        >= .6f => (true, true),
        _ => (false, true),
    };
}
