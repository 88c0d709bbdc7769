namespace Mobbi.SpaceExplorers;

/// <summary>Component for a section of the planet's surface with its rocks, and with a flag hole or geysers.</summary>
public sealed class PlanetSurface : Component
{
    /// <summary>Pegs (<see cref="BaseSnapPeg"/>) on which the player can place explorers.</summary>
    public BaseSnapPeg[] snapPegPositions = [];

    /// <summary>All flag holes of the surface section, of which at most one is active.</summary>
    public FlagHoleSnapPeg[] flagSnapPegPositions = [];

    /// <summary>Renderers of the rocks, which are tinted in the colour of the planet.</summary>
    public ModelRenderer[] stones = [];

    /// <summary>Active flag hole of the surface section, or null if it has none.</summary>
    public FlagHoleSnapPeg? ActiveHole { get; private set; }

    /// <summary>Places all objects of the surface section on the ground below them.</summary>
    public void Settle()
    {
        foreach (var child in Transform.Children)
        {
            float groundHeight = PlanetLoop.GetHeight(child.Position.X, child.Position.Z);
            child.Position = child.Position.Add(y: groundHeight - Transform.Position.Y);
        }
    }

    /// <summary>Activates a random flag hole of the surface section and sets its colour.</summary>
    public void SetActiveSnapPeg(FlagColors colour)
    {
        foreach (var hole in flagSnapPegPositions) hole.Object.IsActive = false;
        ActiveHole = GameRandom.Pick(flagSnapPegPositions);
        ActiveHole.Object.IsActive = true;
        ActiveHole.SetColour(colour);
    }
}
