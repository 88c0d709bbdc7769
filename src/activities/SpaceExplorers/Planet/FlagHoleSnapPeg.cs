namespace Mobbi.SpaceExplorers;

/// <summary>Peg (<see cref="BaseSnapPeg"/>) in a flag hole, which only accepts the flag of the same colour.</summary>
public sealed class FlagHoleSnapPeg : BaseSnapPeg, IPointerClick
{
    public PlanetMissionController game = null!;

    /// <summary>Renderers that are tinted in the colour of the flag hole.</summary>
    public ModelRenderer[] tintedParts = [];

    /// <summary>
    /// Icons of the flag colours, indexed by <see cref="FlagColors"/>. Only the icon of the hole's current colour is active.
    /// </summary>
    public SceneObject[] icons = [];

    /// <summary>Light beam that marks the flag hole from afar until its flag is planted.</summary>
    public SceneObject beaconLight = null!;

    FlagColors colour;

    /// <summary>Whether the flag that the player has to plant belongs in this hole.</summary>
    public bool IsCorrectFlagSnapPeg => colour == game.ActiveFlagColor;

    public void SetColour(FlagColors colour)
    {
        this.colour = colour;
        beaconLight.IsActive = true;
        foreach (var part in tintedParts) part.Colour = FlagPrefab.GetColour(colour);
        FlagPrefab.ShowIcon(icons, colour);
    }

    /// <summary>
    /// Plants a flag that has been attached to this hole if the colours match. Otherwise, sends the flag back to the rover.
    /// </summary>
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

    /// <summary>Treats a tap on the flag hole as a tap on the flag.</summary>
    void IPointerClick.OnPointerClick(PointerEvent pointer) => game.ActiveFlag.HandleTap();
}
