using AudioId = Mobbi.AirplaneAdventures.FH_SceneController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Before each flight it offers colours for the plane, and then pilots.</summary>
public sealed class FH_SelectionPanel : Component, ITimeOutHandler, FH_SceneController.ITransitionHandler
{
    const float PopSeconds = .3f;

    public FH_SceneController game = null!;
    public Transform selectinPanelUI = null!;
    public FH_SelectionPanelButtonGroup airplaneButtons = null!, pilotButtons = null!;

    /// <summary>By how much things grow too large when they pop in.</summary>
    public KeyCurve scaleUpCurve = new((0, 0), (.7f, 1), (1, 0));

    /// <summary>Templates; at least as many as there are buttons.</summary>
    public Pilot[] pilots = [];

    public UiImage[] pilotButtonImages = [];

    Coroutine? scaling;

    public event Action<int>? OnPlaneSelected, OnPilotSelected;

    /// <summary>The plane minds no finger meanwhile.</summary>
    public bool IsSelectionEnabled { get; private set; } = true;

    /// <summary>Who is on the buttons this time.</summary>
    public IReadOnlyList<Pilot> PilotOptions { get; private set; } = [];

    /// <summary>The row that is offered now.</summary>
    public FH_SelectionPanelButtonGroup? ActiveButtons { get; private set; }

    public void SetSelectionState(bool isEnabled) => IsSelectionEnabled = isEnabled;

    public void Show()
    {
        if (!game.IsActiveScene || ActiveButtons is not null) return;
        IsSelectionEnabled = selectinPanelUI.Object.IsActive = true;
        Chance.Shuffle(pilots);
        PilotOptions = pilots[..pilotButtonImages.Length];
        for (int i = 0; i < pilotButtonImages.Length; i++) pilotButtonImages[i].Texture = PilotOptions[i].pilotSprite;
        game.PlayAudio(AudioId.Item_Transition);
        Restart(ref scaling, PopIn(selectinPanelUI));
        Offer(airplaneButtons);
    }

    public void Hide()
    {
        IsSelectionEnabled = false;
        ActiveButtons = null;
        game.UnregisterTimeOutHandler(this);
        Over(ref scaling, PopSeconds, t => selectinPanelUI.LocalScale = new(1 - t), () => selectinPanelUI.Object.IsActive = false);
    }

    public IEnumerator<Wait> PopIn(Transform thing)
    {
        yield return Over(PopSeconds, t => thing.LocalScale = new(t + .3f * scaleUpCurve.At(t)));
    }

    /// <summary>The colours have all gone up in smoke.</summary>
    public void HandlePlaneSelected(int planeId)
    {
        OnPlaneSelected?.Invoke(planeId);
        Offer(pilotButtons);
    }

    public void HandlePilotSelected(int pilotId) => OnPilotSelected?.Invoke(pilotId);

    public void HandleTimeOut()
    {
        if (ActiveButtons is null) return;
        game.PlayAudio(AudioId.starPrompt);
        ActiveButtons.HandleTimeout();
    }

    public void OnTransitionAway()
    {
        if (IsSelectionEnabled) Hide();
        selectinPanelUI.Object.IsActive = false;
    }

    public void OnTransitionIn() => IsSelectionEnabled = !game.airplane.IsUnderWay;

    public void OnTransitionInComplete()
    {
        if (!game.airplane.IsUnderWay) Show();
    }

    protected override void OnCreated()
    {
        airplaneButtons.ClickCommand = HandlePlaneSelected;
        pilotButtons.ClickCommand = HandlePilotSelected;
        game.RegisterTimeOutHandler(this);
    }

    void Offer(FH_SelectionPanelButtonGroup row)
    {
        airplaneButtons.Hide();
        pilotButtons.Hide();
        (ActiveButtons = row).Show();
    }
}
