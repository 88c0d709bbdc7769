namespace Mobbi.SpaceExplorers;

/// <summary>Flag hole, which accepts only the flag of its own colour.</summary>
public sealed class FlagHoleSnapPeg : BaseSnapPeg, IPointerClick
{
    public PlanetMissionController game = null!;

    /// <summary>Renderers that are tinted in the colour of the hole.</summary>
    public ModelRenderer[] tintedParts = [];

    /// <summary>Symbols by <see cref="FlagColors"/>. Only the one for the current colour is active.</summary>
    public SceneObject[] icons = [];

    /// <summary>Light beam that shows the hole from far away until its flag is planted.</summary>
    public SceneObject beaconLight = null!;

    FlagColors colour;

    /// <summary>Whether the current flag belongs in this hole.</summary>
    public bool IsCorrectFlagSnapPeg => colour == game.ActiveFlagColor;

    public void SetColour(FlagColors colour)
    {
        this.colour = colour;
        beaconLight.IsActive = true;
        foreach (var part in tintedParts) part.Colour = PlanetModels.FlagTints[(int)colour];
        for (int i = 0; i < icons.Length; i++) icons[i].IsActive = i == (int)colour;
    }

    /// <summary>
    /// Plants a flag that has been attached to this hole if the colour matches, and sends it back to the rover otherwise.
    /// </summary>
    public void CheckCorrectFlagAssignment(PlanetFlag flag)
    {
        if (colour == flag.Colour)
        {
            flag.Plant(this);
            beaconLight.IsActive = false;
            game.CallCelebration();
            return;
        }
        Sound.Fire("Incorrect_Flag_Placement", Transform);
        Transform.Shake(new(.08f, 0, 0), .5f, 14, 30);
        flag.CallReturnToRover();
        game.Astronaut.NegativeReaction();
    }

    /// <summary>Makes a tap on the hole work like a tap on the flag.</summary>
    void IPointerClick.OnPointerClick(PointerEvent pointer) => game.ActiveFlag.HandleTap();
}
