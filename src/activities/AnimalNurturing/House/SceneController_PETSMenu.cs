namespace Mobbi.AnimalNurturing;

/// <summary>
/// Controller of the pet's house, with references to all its components. The components hold the entire game state, so reloading the scene
/// restarts the game.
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
    public ThoughtBubbleController thoughtBubble = null!;
    public BrickWobblerController brickWobbler = null!;
    public AN_RoomStateManager rooms = null!;
    public AN_RoomSelectionPanelGroup roomButtons = null!;
    public AN_HeartPanelGroup hearts = null!;
    public MusicManager_PETS music = null!;

    /// <summary>Garden in front of the house, with the pets that the player can choose.</summary>
    public SceneObject petSelectionGarden = null!;

    /// <summary>Button that reloads the scene, so that the player can choose another pet.</summary>
    public UiButton resetButton = null!;

    BusyStates busyStates;

    /// <summary>Raised when the pet's busy states change. <see cref="IsBusy"/> checks them.</summary>
    public event Action? BusyChanged;

    /// <summary>Whether the player has arrived and can choose a pet.</summary>
    public bool HasStarted { get; private set; }

    /// <summary>Whether the pet is in any of the given states.</summary>
    public bool IsBusy(BusyStates states) => (busyStates & states) != 0;

    /// <summary>Adds busy states to the pet, or removes them.</summary>
    /// <param name="isBusy">Whether to add the states. If false, they are removed.</param>
    public void SetBusy(BusyStates states, bool isBusy)
    {
        var previous = busyStates;
        busyStates = isBusy ? busyStates | states : busyStates & ~states;
        if (busyStates != previous) BusyChanged?.Invoke();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        HasStarted = true;
    }

    /// <summary>Does nothing, because the pet and the bricks have their own idle prompts.</summary>
    public override void HandleTimeOut() { }

    /// <summary>Takes the chosen pet from the garden into the house. Called when the player has chosen a pet.</summary>
    internal void OpenHouse()
    {
        petSelectionGarden.IsActive = false;
        expressions.Begin();
        rooms.ChangeState(RoomState.Kitchen);
        roomButtons.Show();
        hearts.Begin();
        ShowResetButton();
        hello.SayHello();
        thoughtBubble.RevealThoughtBubble(delay: 1);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        resetButton.Clicked += static () => Scenes.Load(AnimalNurturingSet.SceneName);
    }

    // The button shows another pet, as a hint that the player can choose again.
    void ShowResetButton()
    {
        int nextPet = ((int)pet.petType + 1) % pet.petPrefabs.Length;
        resetButton.Object.Require("Sign").Require<UiImage>().Texture = ScreenArt.GetFace((PetType)nextPet);
        resetButton.Object.IsActive = true;
    }
}
