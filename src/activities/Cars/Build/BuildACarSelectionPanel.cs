namespace Mobbi.Cars;

/// <summary>
/// The board that slides in and offers parts: bases first, then tops. The one that the customer dreams of is among them for as long as the
/// dream can come true.
/// </summary>
public sealed class BuildACarSelectionPanel : Component
{
    const float SlideTime = .6f;
    const float Overshoot = 400;
    const float WobbleTime = .6f;

    public UiRect selectionPanelGroup = null!;

    /// <summary>How far the slide goes past its end, and how the slots wobble.⧉2</summary>
    public KeyCurve movementCurve = null!;
    public KeyCurve wobbleCurve = null!;

    public BuildACarUIElement[] menuOptions = [];

    public List<BuildACarCarComponent> carBases = [];
    public List<BuildACarCarComponent> smallCarBases = [];
    public List<BuildACarCarComponent> carTops = [];
    public List<BuildACarCarComponent> vanTops = [];
    public List<BuildACarCarComponent> truckTops = [];
    public List<BuildACarCarComponent> smallCarTops = [];

    public Vector2 revealedPositon = new(-250, 0);
    public Vector2 hiddenPositon = new(200, 0);

    MenuStage menuStage;
    BuildACarCarComponent dreamCarComponentBase = null!;
    BuildACarCarComponent dreamCarComponentTop = null!;
    BuildACarUIElement? dreamBuildACarUIElement;
    Coroutine? sliding;

    enum MenuStage { Null, Base, Top }

    public bool IsActive { get; private set; }

    static BuildACarController Controller => BuildACarController.Instance!;

    public void SetDreamCarComponentBase(BuildACarCarComponent part) => dreamCarComponentBase = part;

    public void SetDreamCarComponentTop(BuildACarCarComponent part) => dreamCarComponentTop = part;

    public void HideUI()
    {
        IsActive = false;
        sliding?.Stop();
        selectionPanelGroup.AnchoredPosition = hiddenPositon;
        selectionPanelGroup.Object.IsActive = false;
    }

    public void RevealUI()
    {
        if (IsActive) return;
        IsActive = true;
        selectionPanelGroup.Object.IsActive = true;
        Controller.ResetTimeout();
        sliding?.Stop();
        var from = selectionPanelGroup.AnchoredPosition;
        sliding = Over(SlideTime, progress =>
            selectionPanelGroup.AnchoredPosition = from
            + (revealedPositon - new Vector2(Overshoot * movementCurve.Evaluate(progress), 0) - from)
                * progress);
        Controller.PlayAudio(BuildACarController.AudioId.Mobbi_item_appears, Transform);
    }

    public void ResetMenuOptions()
    {
        dreamBuildACarUIElement = null;
        menuStage = MenuStage.Null;
        HideUI();
    }

    /// <summary>Fills the next menu.</summary>
    /// <param name="chosen">The slot that a part was taken from; none for a new customer.</param>
    public void SetActiveMenuOptions(BuildACarUIElement? chosen)
    {
        if (Controller.IsDreamBuildPossible && chosen is not null) Controller.SetDreamBuildPossible(chosen == dreamBuildACarUIElement);
        Controller.ResetTimeout();
        Controller.HideThoughtBubble();
        if (menuStage == MenuStage.Null) SetMenuComponents(RandomCarComponentBases());
        else if (menuStage == MenuStage.Base) SetMenuComponents(RandomCarComponentTops());
        else menuStage = MenuStage.Null;
    }

    /// <summary>Invites a child who does nothing.</summary>
    public void HandleTimeOut()
    {
        if (!IsActive || Controller.IsBuildComplete) return;
        Controller.PlayAudio(BuildACarController.AudioId.Mobbi_prompt, Transform);
        foreach (var slot in menuOptions) Run(WobbleUI(slot.Transform));
    }

    public void ForcePointerUp()
    {
        foreach (var slot in menuOptions) slot.ForcePointerUp();
    }

    protected override void OnStarted() => HideUI();

    List<BuildACarCarComponent> RandomCarComponentBases()
    {
        menuStage = MenuStage.Base;
        return [dreamCarComponentBase, carBases.Where(part => part != dreamCarComponentBase).RandomElement()!,
            smallCarBases.RandomElement()!];
    }

    List<BuildACarCarComponent> RandomCarComponentTops()
    {
        menuStage = MenuStage.Top;
        if (Controller.ActiveBaseCarComponent is { componentTypeBase.baseType: CarSelector.BaseType.Small }) return [.. smallCarTops];
        List<BuildACarCarComponent> pool = [.. carTops, .. vanTops, .. truckTops];
        pool.Remove(dreamCarComponentTop);
        Chance.Shuffle(pool);
        if (Controller.IsDreamBuildPossible) pool.Insert(0, dreamCarComponentTop);
        return pool[..menuOptions.Length];
    }

    // The first option goes into the slot of the dream, if there is one.
    void SetMenuComponents(List<BuildACarCarComponent> options)
    {
        dreamBuildACarUIElement = null;
        if (Controller.IsDreamBuildPossible)
        {
            dreamBuildACarUIElement = Chance.Pick(menuOptions);
            dreamBuildACarUIElement.Offer(options[0]);
            options.RemoveAt(0);
        }
        foreach (var slot in menuOptions)
        {
            if (slot == dreamBuildACarUIElement || options.Count == 0) continue;
            int pick = Chance.Range(0, options.Count);
            slot.Offer(options[pick]);
            options.RemoveAt(pick);
        }
    }

    IEnumerator<Wait> WobbleUI(Transform slot)
    {
        float strength = Chance.Range(10, 20f);
        yield return Wait.Seconds(Chance.Range(0, .3f));
        yield return Over(WobbleTime, progress => slot.LocalAngles = new(0, 0, strength * wobbleCurve.Evaluate(progress)));
        slot.LocalAngles = default;
    }
}
