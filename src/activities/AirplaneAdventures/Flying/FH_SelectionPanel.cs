using AudioId = Mobbi.AirplaneAdventures.FH_SceneController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Selection panel before each flight, on which the player chooses the colour of the plane and then the pilot.</summary>
public sealed class FH_SelectionPanel : Component, ITimeOutHandler, FH_SceneController.ITransitionHandler
{
    const float PopSeconds = .3f;

    public FH_SceneController game = null!;
    public Transform selectinPanelUI = null!;
    public FH_SelectionPanelButtonGroup airplaneButtons = null!;
    public FH_SelectionPanelButtonGroup pilotButtons = null!;

    /// <summary>Additional scale of a button during its pop animation, over normalised time (0 to 1).</summary>
    public KeyframeCurve scaleUpCurve = new((0, 0), (.7f, 1), (1, 0));

    /// <summary>Prefabs of all pilots that the panel can offer. There must be at least as many prefabs as buttons.</summary>
    public Pilot[] pilots = [];

    public UiImage[] pilotButtonImages = [];

    Coroutine? scaling;

    public event Action<int>? OnPlaneSelected, OnPilotSelected;

    /// <summary>Whether the player is choosing a colour or a pilot. While true, the plane ignores all input.</summary>
    public bool IsSelectionEnabled { get; private set; } = true;

    /// <summary>Pilots currently on offer, in the order of the buttons.</summary>
    public IReadOnlyList<Pilot> PilotOptions { get; private set; } = [];

    /// <summary>Currently visible button group, or null if the panel is hidden.</summary>
    public FH_SelectionPanelButtonGroup? ActiveButtons { get; private set; }

    protected override void OnCreated()
    {
        airplaneButtons.ClickCommand = HandlePlaneSelected;
        pilotButtons.ClickCommand = HandlePilotSelected;
    }

    public void OnTransitionIn() => IsSelectionEnabled = !game.airplane.IsUnderWay;

    public void OnTransitionInComplete()
    {
        if (!game.airplane.IsUnderWay) Show();
    }

    public void Show()
    {
        if (!game.IsActiveScene || ActiveButtons is not null) return;
        selectinPanelUI.Object.IsActive = true;
        IsSelectionEnabled = true;
        game.RegisterTimeOutHandler(this);
        GameRandom.Shuffle(pilots);
        PilotOptions = pilots[..pilotButtonImages.Length];
        for (int i = 0; i < pilotButtonImages.Length; i++) pilotButtonImages[i].Texture = PilotOptions[i].pilotSprite;
        game.PlayAudio(AudioId.Item_Transition);
        Restart(ref scaling, PopIn(selectinPanelUI));
        ShowButtons(airplaneButtons);
    }

    public IEnumerator<Wait> PopIn(Transform element)
    {
        yield return Over(PopSeconds, t => element.LocalScale = new(t + .3f * scaleUpCurve.Evaluate(t)));
    }

    void ShowButtons(FH_SelectionPanelButtonGroup group)
    {
        airplaneButtons.Hide();
        pilotButtons.Hide();
        ActiveButtons = group;
        group.Show();
    }

    internal void SelectOption(int buttonId) => game.airplane.selection.SelectOption(buttonId);

    /// <summary>Shows the pilot buttons. Called when the player has chosen a plane colour.</summary>
    public void HandlePlaneSelected(int planeId)
    {
        OnPlaneSelected?.Invoke(planeId);
        ShowButtons(pilotButtons);
    }

    public void HandlePilotSelected(int pilotId) => OnPilotSelected?.Invoke(pilotId);

    public void SetSelectionState(bool isEnabled) => IsSelectionEnabled = isEnabled;

    public void HandleTimeOut()
    {
        if (ActiveButtons is null) return;
        game.PlayAudio(AudioId.starPrompt);
        ActiveButtons.HandleTimeout();
    }

    public void Hide()
    {
        IsSelectionEnabled = false;
        ActiveButtons = null;
        game.UnregisterTimeOutHandler(this);
        Over(ref scaling, PopSeconds, t => selectinPanelUI.LocalScale = new(1 - t), () => selectinPanelUI.Object.IsActive = false);
    }

    public void OnTransitionAway()
    {
        if (IsSelectionEnabled) Hide();
        selectinPanelUI.Object.IsActive = false;
    }
}
