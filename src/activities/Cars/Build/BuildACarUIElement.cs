namespace Mobbi.Cars;

/// <summary>
/// A slot of the panel: a tap has its part fly to its place, and a drag out of the panel takes the part along. It follows one finger at a
/// time.
/// </summary>
public sealed class BuildACarUIElement : Component, IPointerDown, IPointerUp, IDragBegin, IDrag, IDragEnd
{
    /// <summary>
    /// Degrees from the way out. A finger that goes astray takes nothing out any more; one that goes backwards still may.
    /// ⧉2</summary>
    const float MaxStrayAngle = 45;
    const float BackwardsAngle = 135;

    /// <summary>
    /// Seconds in which nobody has seen yet what it offers next: whoever taps on and on wants only the first part. A finger that stays or
    /// drags takes the next one.
    /// </summary>
    const float UnseenSeconds = .5f;

    /// <summary>Shows the part.</summary>
    public UiImage optionImage = null!;

    public UiRoot canvas = null!;
    public BuildACarSelectionPanel buildACarSelectionPanel = null!;

    /// <summary>Units of the canvas that a finger has to move before it takes something out.</summary>
    public float dragTreshold = 50;

    public DragOutDir dragOutDir = DragOutDir.Down;

    PointerEvent? touchEventaData;
    Vector2 startScreenPos;
    bool scrollDragInited;
    bool isDragged;
    double unseenSince = double.NegativeInfinity;

    public enum DragOutDir { Left, Right, Up, Down }

    /// <summary>What it offers.</summary>
    public BuildACarCarComponent CarComponentPrefab { get; private set; } = null!;

    bool IsOfferUnseen => Time.Now - unseenSince < UnseenSeconds;

    static BuildACarController Controller => BuildACarController.Instance!;

    Vector2 DragOutDirection => dragOutDir switch
    {
        DragOutDir.Left => -Vector2.UnitX,
        DragOutDir.Right => Vector2.UnitX,
        DragOutDir.Up => Vector2.UnitY,
        _ => -Vector2.UnitY,
    };

    public void Offer(BuildACarCarComponent part)
    {
        CarComponentPrefab = part;
        optionImage.Texture = part.componentImage;
        ShowNextOffer();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (touchEventaData is { IsDown: true }) return;
        if (IsOfferUnseen) ShowNextOffer();
        touchEventaData = pointer;
        isDragged = false;
        Controller.CancelTimeout();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventaData) return;
        touchEventaData = null;
        if (isDragged || IsOfferUnseen) Controller.ResetTimeout();
        else ItemDrop();
        isDragged = false;
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer != touchEventaData) return;
        scrollDragInited = false;
        isDragged = true;
        startScreenPos = pointer.Position;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer != touchEventaData || !isDragged) return;
        var offset = pointer.Position - startScreenPos;
        if (offset.Length() * canvas.Rect.Height / Screen.Height <= dragTreshold) return;
        float angle = Angle.Between(new Vector3(offset, 0), new Vector3(DragOutDirection, 0));
        if (angle is > MaxStrayAngle and < BackwardsAngle) scrollDragInited = true;
        else if (angle <= MaxStrayAngle && !scrollDragInited) ItemDragOut(pointer);
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        if (pointer == touchEventaData) isDragged = false;
    }

    public void ForcePointerUp()
    {
        touchEventaData = null;
        isDragged = false;
        Controller.ResetTimeout();
    }

    // It swells, so that the child sees that this is another part.
    void ShowNextOffer()
    {
        unseenSince = Time.Now;
        Tweening.Kill(optionImage.Transform);
        optionImage.Transform.LocalScale = Vector3.One;
        optionImage.Transform.PunchScale(new(.2f), UnseenSeconds, vibrato: 4, elasticity: .3f);
    }

    void ItemDragOut(PointerEvent pointer) => Take(part => part.DragSpawn(pointer));

    void ItemDrop() => Take(static part => part.TapSpawn());

    void Take(Action<BuildACarCarComponent> spawn)
    {
        buildACarSelectionPanel.ForcePointerUp();
        spawn(CarComponentPrefab.Object.Copy(isActive: true).Require<BuildACarCarComponent>());
        buildACarSelectionPanel.SetActiveMenuOptions(this);
    }
}
