namespace Mobbi.Tottle;

/// <summary>The ears of an animal among the small figures: one or the other 30 times in a hundred each, both 40 times.</summary>
public class TottleAnimalEars : AbstractAnimalEars
{
    protected override (bool Left, bool Right) Pick() => Chance.Value switch
    {
        < .3f => (true, false),
        >= .6f => (true, true),
        _ => (false, true),
    };
}
