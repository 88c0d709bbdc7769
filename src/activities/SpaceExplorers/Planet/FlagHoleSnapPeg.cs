namespace Mobbi.SpaceExplorers;

/// <summary>Peg (<see cref="BaseSnapPeg"/>) in a flag hole. Only accepts the flag of the same colour.</summary>
public sealed class FlagHoleSnapPeg : BaseSnapPeg, IPointerClick
{
    public PlanetMissionController game = null!;

    /// <summary>Renderers tinted in the flag hole's colour.</summary>
    public ModelRenderer[] tintedParts = [];

    /// <summary>Icons for the flag colours, indexed by <see cref="FlagColors"/>. Only the icon for the hole's colour is active.</summary>
    public SceneObject[] icons = [];

    /// <summary>Light beam that marks the flag hole from afar until its flag has been planted.</summary>
    public SceneObject beaconLight = null!;

    FlagColors colour;

    /// <summary>Whether this hole matches the colour of the current flag.</summary>
    public bool IsCorrectFlagSnapPeg => colour == game.ActiveFlagColor;

    public void SetColour(FlagColors colour)
    {
        this.colour = colour;
        beaconLight.IsActive = true;
        foreach (var part in tintedParts) part.Colour = FlagPrefab.GetColour(colour);
        FlagPrefab.ShowIcon(icons, colour);
    }

    /// <summary>Plants the flag in this hole if the colours match. Otherwise, sends it back to the rover.</summary>
    public void CheckCorrectFlagAssignment(PlanetFlag flag)
    {
        if (colour == flag.Colour) Accept(flag);
        else Reject(flag);
    }

    void Accept(PlanetFlag flag)
    {
        flag.Plant(this);
        beaconLight.IsActive = false;
        game.CallCelebration();
    }

    void Reject(PlanetFlag flag)
    {
        Sound.RaiseEvent("Incorrect_Flag_Placement", Transform);
        Transform.ShakePosition(new(.08f, 0, 0), seconds: .5f, vibrato: 14, randomness: 30);
        flag.CallReturnToRover();
        game.Astronaut.NegativeReaction();
    }

    /// <summary>Handles a tap on the flag hole like a tap on the flag.</summary>
    void IPointerClick.OnPointerClick(PointerEvent pointer) => game.ActiveFlag.HandleTap();
}
