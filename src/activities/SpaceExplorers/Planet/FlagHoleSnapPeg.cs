namespace Mobbi.SpaceExplorers;

/// <summary>Takes the flag of its own colour, and sends every other one back.</summary>
public sealed class FlagHoleSnapPeg : BaseSnapPeg, IPointerClick
{
    public PlanetMissionController game = null!;

    /// <summary>All of it that has its colour.</summary>
    public ModelRenderer[] tintedParts = [];

    /// <summary>A sign for each colour, of which one is shown.</summary>
    public SceneObject[] icons = [];

    /// <summary>Calls for a flag from afar.</summary>
    public SceneObject beaconLight = null!;

    FlagColors colour;

    /// <summary>The flag that is to be planted belongs here.</summary>
    public bool IsCorrectFlagSnapPeg => colour == game.ActiveFlagColor;

    public void SetColour(FlagColors colour)
    {
        this.colour = colour;
        beaconLight.IsActive = true;
        foreach (var part in tintedParts) part.Colour = PlanetModels.FlagTints[(int)colour];
        for (int i = 0; i < icons.Length; i++) icons[i].IsActive = i == (int)colour;
    }

    /// <summary>A flag has arrived.</summary>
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

    /// <summary>A tap on it means the flag.</summary>
    void IPointerClick.OnPointerClick(PointerEvent pointer) => game.ActiveFlag.HandleTap();
}
