namespace Mobbi.SpaceExplorers;

/// <summary>Section of the planet's surface, with rocks, and in some cases a flag hole or geysers.</summary>
public sealed class PlanetSurface : Component
{
    /// <summary>Pegs (<see cref="BaseSnapPeg"/>) where the player can put explorers.</summary>
    public BaseSnapPeg[] snapPegPositions = [];

    /// <summary>All flag holes of the surface section. At most one is active.</summary>
    public FlagHoleSnapPeg[] flagSnapPegPositions = [];

    /// <summary>Rock renderers, tinted in the planet's colour.</summary>
    public ModelRenderer[] stones = [];

    /// <summary>Active flag hole of the surface section, or null if it has none.</summary>
    public FlagHoleSnapPeg? ActiveHole { get; private set; }

    /// <summary>Places all objects of the surface section at ground level.</summary>
    public void Settle()
    {
        foreach (var child in Transform.Children)
        {
            float groundHeight = PlanetLoop.GetHeight(child.Position.X, child.Position.Z);
            child.Position = child.Position.Add(y: groundHeight - Transform.Position.Y);
        }
    }

    /// <summary>Activates a random flag hole of the surface section in the given colour.</summary>
    public void SetActiveSnapPeg(FlagColors colour)
    {
        foreach (var hole in flagSnapPegPositions) hole.Object.IsActive = false;
        ActiveHole = GameRandom.Pick(flagSnapPegPositions);
        ActiveHole.Object.IsActive = true;
        ActiveHole.SetColour(colour);
    }
}
