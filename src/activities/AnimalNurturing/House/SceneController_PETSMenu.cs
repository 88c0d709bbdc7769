namespace Mobbi.AnimalNurturing;

/// <summary>
/// The house with all that belongs to it. Whoever plays a part in it finds the others here, so nothing outlives the house: a new one begins
/// anew.
/// </summary>
public sealed class SceneController_PETSMenu : AbstractSceneController<SceneController_PETSMenu>
{
    public AN_Pet pet = null!;
    public AN_PetAnimator petAnimator = null!;
    public PetExpressionController expressions = null!;
    public PetBehaviourScheduler behaviours = null!;
    public HelloBehaviour hello = null!;
    public PettingBehaviour petting = null!;
    public CareBehaviour care = null!;
    public SleepingBehaviour sleeping = null!;
    public LackOfCareBehaviour lackOfCare = null!;
    public ThoughtBubbleController thoughts = null!;
    public BrickWobblerController prompt = null!;
    public AN_RoomStateManager rooms = null!;
    public AN_RoomSelectionPanelGroup roomButtons = null!;
    public AN_HeartPanelGroup hearts = null!;
    public MusicManager_PETS music = null!;

    /// <summary>The pets before the door, until one has been chosen.</summary>
    public SceneObject chooser = null!;

    /// <summary>Begins all anew, with another pet.</summary>
    public UiButton resetButton = null!;

    Busy busy;

    public event Action? BusyChanged;

    /// <summary>The child is here, and can choose.</summary>
    public bool HasStarted { get; private set; }

    public bool IsBusy(Busy with) => (busy & with) != 0;

    public void SetBusy(Busy with, bool isSo)
    {
        var before = busy;
        busy = isSo ? busy | with : busy & ~with;
        if (busy != before) BusyChanged?.Invoke();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        HasStarted = true;
    }

    /// <summary>Who does nothing is reminded by the pet and by its bricks.</summary>
    public override void HandleTimeOut() { }

    /// <summary>The child has chosen: the house opens.</summary>
    internal void OpenHouse()
    {
        chooser.IsActive = false;
        expressions.Begin();
        rooms.ChangeState(RoomState.Kitchen);
        roomButtons.Show();
        hearts.Begin();
        resetButton.Object.Require("Sign").Require<UiImage>().Texture =
            ScreenArt.FaceOf((PetType)(((int)pet.petType + 1) % pet.petPrefabs.Length));
        resetButton.Object.IsActive = true;
        hello.SayHello();
        thoughts.RevealThoughtBubble(1);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        resetButton.Clicked += static () => Scenes.Load(AnimalNurturingSet.SceneName);
    }
}
