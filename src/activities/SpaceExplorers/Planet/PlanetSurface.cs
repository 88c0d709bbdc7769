namespace Mobbi.SpaceExplorers;

/// <summary>A stretch of ground, with spots that explorers can be put on, or with a hole for a flag.</summary>
public sealed class PlanetSurface : Component
{
    public BaseSnapPeg[] snapPegPositions = [];

    /// <summary>Of these one is used at a time.</summary>
    public FlagHoleSnapPeg[] flagSnapPegPositions = [];

    /// <summary>All parts that are made of the planet.</summary>
    public ModelRenderer[] stone = [];

    public FlagHoleSnapPeg? ActiveHole { get; private set; }

    /// <summary>Puts all that is on it onto the ground, which rises and falls.</summary>
    public void Settle()
    {
        foreach (var target in Transform.Children)
            target.Position = target.Position.Add(y: PlanetLoop.HeightAt(target.Position.X, target.Position.Z) - Transform.Position.Y);
    }

    /// <summary>Opens one of the holes, in a colour.</summary>
    public void SetActiveSnapPeg(FlagColors colour)
    {
        foreach (var hole in flagSnapPegPositions) hole.Object.IsActive = false;
        ActiveHole = Chance.Pick(flagSnapPegPositions);
        ActiveHole.Object.IsActive = true;
        ActiveHole.SetColour(colour);
    }
}
