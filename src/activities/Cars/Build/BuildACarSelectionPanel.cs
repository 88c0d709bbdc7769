namespace Mobbi.Cars;

/// <summary>
/// Selection panel that slides in and offers car parts: first bases, then tops. One of the parts belongs to the customer's dream car,
/// unless the player has already chosen a different part.
/// </summary>
public sealed class BuildACarSelectionPanel : Component
{
    const float SlideTime = .6f;

    /// <summary>
    /// Overshoot of the selection panel as it slides in, in canvas units, at a value of 1 on the <see cref="movementCurve"/>.
    /// </summary>
    const float MaxOvershoot = 400;

    const float WobbleTime = .6f;

    public BuildACarController controller = null!;
    public UiRect selectionPanelGroup = null!;

    /// <summary>
    /// Overshoot of the selection panel as it slides in, as a fraction of <see cref="MaxOvershoot"/>, over normalised time (0 to 1).
    /// </summary>
    public KeyframeCurve movementCurve = null!;

    /// <summary>
    /// Tilt of the selection panel's slots as they wobble, as a fraction of their maximum tilt, over normalised time (0 to 1).
    /// </summary>
    public KeyframeCurve wobbleCurve = null!;

    /// <summary>Slots of the selection panel, each with a car part.</summary>
    public BuildACarUIElement[] menuOptions = [];

    public List<BuildACarCarComponent> carBases = [];
    public List<BuildACarCarComponent> smallCarBases = [];
    public List<BuildACarCarComponent> carTops = [];
    public List<BuildACarCarComponent> vanTops = [];
    public List<BuildACarCarComponent> truckTops = [];
    public List<BuildACarCarComponent> smallCarTops = [];

    public Vector2 revealedPositon = new(-250, 0);
    public Vector2 hiddenPositon = new(200, 0);

    /// <summary>Type of car part that the selection panel currently offers.</summary>
    MenuStage menuStage;

    BuildACarCarComponent dreamCarComponentBase = null!;
    BuildACarCarComponent dreamCarComponentTop = null!;

    /// <summary>Slot of the selection panel that offers a part of the dream car, or null.</summary>
    BuildACarUIElement? dreamBuildACarUIElement;

    Coroutine? sliding;

    enum MenuStage { Null, Base, Top }

    /// <summary>Whether the selection panel is shown.</summary>
    public bool IsActive => selectionPanelGroup.Object.IsActive;

    public void SetDreamCarComponentBase(BuildACarCarComponent part) => dreamCarComponentBase = part;

    public void SetDreamCarComponentTop(BuildACarCarComponent part) => dreamCarComponentTop = part;

    public void HideUI()
    {
        sliding?.Stop();
        selectionPanelGroup.AnchoredPosition = hiddenPositon;
        selectionPanelGroup.Object.IsActive = false;
    }

    public void RevealUI()
    {
        if (IsActive) return;
        selectionPanelGroup.Object.IsActive = true;
        SlideIn();
        controller.ResetTimeout();
        controller.PlayAudio(BuildACarController.AudioId.Mobbi_item_appears, Transform);
    }

    /// <summary>Hides and resets the selection panel, so that it starts with the bases next time.</summary>
    public void ResetMenuOptions()
    {
        dreamBuildACarUIElement = null;
        menuStage = MenuStage.Null;
        HideUI();
    }

    /// <summary>Offers the next car parts: bases for a new customer, tops after a base, and nothing after a top.</summary>
    /// <param name="chosen">Slot from which the player has just taken a part, or null for a new customer.</param>
    public void SetActiveMenuOptions(BuildACarUIElement? chosen)
    {
        bool isDreamPartMissed = chosen is not null && chosen != dreamBuildACarUIElement;
        if (isDreamPartMissed) controller.SetDreamBuildPossible(false);
        controller.ResetTimeout();
        controller.HideThoughtBubble();
        ShowNextMenu();
    }

    /// <summary>Wobbles the slots of the selection panel as an idle prompt.</summary>
    public void HandleTimeOut()
    {
        if (!IsActive || controller.IsBuildComplete) return;
        controller.PlayAudio(BuildACarController.AudioId.Mobbi_prompt, Transform);
        foreach (var slot in menuOptions) RunCoroutine(WobbleUI(slot.Transform));
    }

    /// <summary>Releases the pointers that are pressing slots of the selection panel.</summary>
    public void ForcePointerUp()
    {
        foreach (var slot in menuOptions) slot.ForcePointerUp();
    }

    protected override void OnStarted() => HideUI();

    void ShowNextMenu()
    {
        menuStage = menuStage switch
        {
            MenuStage.Null => MenuStage.Base,
            MenuStage.Base => MenuStage.Top,
            _ => MenuStage.Null,
        };
        if (menuStage == MenuStage.Base) SetMenuComponents(RandomCarComponentBases());
        else if (menuStage == MenuStage.Top) SetMenuComponents(RandomCarComponentTops());
    }

    void SlideIn() => Over(ref sliding, SlideTime, progress =>
    {
        var overshoot = new Vector2(-MaxOvershoot * movementCurve.Evaluate(progress), 0);
        selectionPanelGroup.AnchoredPosition = Vector2.Lerp(hiddenPositon, revealedPositon + overshoot, progress);
    });

    List<BuildACarCarComponent> RandomCarComponentBases()
    {
        var otherBase = carBases.Where(part => part != dreamCarComponentBase).RandomElement()!;
        var smallBase = smallCarBases.RandomElement()!;
        return [dreamCarComponentBase, otherBase, smallBase];
    }

    List<BuildACarCarComponent> RandomCarComponentTops()
    {
        bool isSmallCar = controller.ActiveBaseCarComponent is { componentTypeBase.baseType: CarSelector.BaseType.Small };
        if (isSmallCar) return [.. smallCarTops];
        List<BuildACarCarComponent> tops = [.. carTops, .. vanTops, .. truckTops];
        tops.Remove(dreamCarComponentTop);
        GameRandom.Shuffle(tops);
        if (controller.IsDreamBuildPossible) tops.Insert(0, dreamCarComponentTop);
        return tops[..menuOptions.Length];
    }

    /// <summary>Assigns car parts to random slots of the selection panel.</summary>
    /// <param name="parts">Parts to assign. If the dream car is still possible, the first one belongs to it.</param>
    void SetMenuComponents(List<BuildACarCarComponent> parts)
    {
        dreamBuildACarUIElement = null;
        if (controller.IsDreamBuildPossible)
        {
            dreamBuildACarUIElement = GameRandom.Pick(menuOptions);
            dreamBuildACarUIElement.ShowPart(Take(parts, index: 0));
        }
        foreach (var slot in menuOptions)
        {
            bool isFree = slot != dreamBuildACarUIElement;
            if (isFree && parts.Count > 0) slot.ShowPart(Take(parts, index: GameRandom.Range(0, parts.Count)));
        }
    }

    /// <summary>Removes and returns the car part at an index of a list.</summary>
    static BuildACarCarComponent Take(List<BuildACarCarComponent> parts, int index)
    {
        var part = parts[index];
        parts.RemoveAt(index);
        return part;
    }

    IEnumerator<Wait> WobbleUI(Transform slot)
    {
        float maxDegrees = GameRandom.Range(10, 20f);
        yield return Wait.Seconds(GameRandom.Range(0, .3f));
        yield return Over(WobbleTime, progress => slot.LocalEulerAngles = new(0, 0, maxDegrees * wobbleCurve.Evaluate(progress)));
        slot.LocalEulerAngles = default;
    }
}
