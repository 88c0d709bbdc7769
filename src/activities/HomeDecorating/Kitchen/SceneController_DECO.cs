namespace Mobbi.HomeDecorating;

/// <summary>
/// Kitchen controller. Keeps figures and props inside the room, plays the number bricks' voice, and prompts an idle player to build.
/// </summary>
public sealed class SceneController_DECO : AbstractSceneController<SceneController_DECO>
{
    // Minimum and maximum x coordinate at which figures can be dragged.
    static readonly Vector2 tottleRangeX = new(-2.2f, 3);

    // Minimum and maximum x coordinate at which props can be dragged.
    static readonly Vector2 propRangeX = new(-5.4f, 5.4f);

    // Minimum and maximum height at which figures and props can be dragged.
    static readonly Vector2 heightRange = new(-.7f, 3);

    public BrickBuilding_DECO building = null!;
    public BrickMenu menu = null!;

    public FoodMixer mixer = null!;

    /// <summary>Figure that waves to prompt an idle player.</summary>
    public RoomTottle korvid = null!;

    public List<RoomTottle> tottles = [];
    public List<RoomProp> props = [];

    /// <summary>Attach points that figures can sit on.</summary>
    public List<AttachPoint> tottlePlaces = [];

    /// <summary>Attach points for props, including the hands of the figures.</summary>
    public List<AttachPoint> propPlaces = [];

    NumberReader numberVOs = null!;

    /// <summary>Plays the voice recording of a number, interrupting any previous one.</summary>
    public void PlayNumberVO(int number) => numberVOs.PlayNumberVO(number);

    /// <summary>Enables clearing the brick building from the start, because the kitchen has no building tutorial.</summary>
    public void SetupKids() => building.InvitationToPlayComplete = true;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        numberVOs = new(Object.GetOrAdd<SoundSource>());
        foreach (var tottle in tottles) tottle.SetupTottle(tottleRangeX, heightRange, tottlePlaces);
        foreach (var prop in props) prop.SetupProp(propRangeX, heightRange, propPlaces);
        mixer.SetupProp(propRangeX, heightRange);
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
        menu.WobbleButtons();
        korvid.WaveAtCamera();
    }
}
