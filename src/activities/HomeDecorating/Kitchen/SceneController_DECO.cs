namespace Mobbi.HomeDecorating;

/// <summary>Runs the kitchen: who lives there keeps to it, what is built there counts aloud, and the menu invites.</summary>
public sealed class SceneController_DECO : AbstractSceneController<SceneController_DECO>
{
    // From and to which x and y of the world people and things are carried.
    static readonly Vector2 tottleWidth = new(-2.2f, 3);
    static readonly Vector2 propWidth = new(-5.4f, 5.4f);
    static readonly Vector2 height = new(-.7f, 3);

    public BrickBuilding_DECO building = null!;
    public BrickMenu menu = null!;

    public FoodMixer mixer = null!;

    /// <summary>He waves at a child who does nothing.</summary>
    public RoomTottle korvid = null!;

    public List<RoomTottle> tottles = [];
    public List<RoomProp> props = [];

    /// <summary>Where people sit, and where things are put down.⧉2</summary>
    public List<AttachPoint> tottlePlaces = [];
    public List<AttachPoint> propPlaces = [];

    NumberReader numberVOs = null!;

    /// <summary>Another number cuts the last one off.</summary>
    public void PlayNumberVO(int number) => numberVOs.PlayNumberVO(number);

    /// <summary>Everything has been shown: the vacuum may clear away.</summary>
    public void SetupKids() => building.InvitationToPlayComplete = true;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        numberVOs = new(Object.GetOrAdd<SoundSource>());
        foreach (var tottle in tottles) tottle.SetupTottle(tottleWidth, height, tottlePlaces);
        foreach (var prop in props) prop.SetupProp(propWidth, height, propPlaces);
        mixer.SetupProp(propWidth, height);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        SetupKids();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        building.ForcePointerUpForAll();
        mixer.DisableProp();
        foreach (var prop in props) prop.DisableProp();
    }

    public override void HandleTimeOut()
    {
        menu.Wobble();
        korvid.WaveAt(null);
    }
}
