namespace Mobbi.Cars;

/// <summary>
/// Slot with a car part on the selection panel (<see cref="BuildACarSelectionPanel"/>). A tap makes the part fly into place, and a drag
/// pulls it out of the panel. The slot responds to only one pointer at a time.
/// </summary>
public sealed class BuildACarUIElement : Component, IPointerDown, IPointerUp, IDrag
{
    /// <summary>
    /// Maximum angle between a drag and <see cref="dragOutDir"/> at which the drag pulls the car part out of the selection panel, in
    /// degrees. A drag that strays further can no longer pull it out.
    /// </summary>
    const float MaxStrayAngle = 45;

    /// <summary>
    /// Minimum angle between a drag and <see cref="dragOutDir"/> for the drag to count as backwards rather than astray, in degrees.
    /// </summary>
    const float BackwardsAngle = 135;

    /// <summary>
    /// Time for which taps are ignored after a new car part has appeared in the slot, in seconds. Prevents repeated taps from taking
    /// several parts.
    /// </summary>
    const float NoticeSeconds = .5f;

    /// <summary>Image of the offered car part.</summary>
    public UiImage optionImage = null!;

    public UiRoot canvas = null!;
    public BuildACarSelectionPanel buildACarSelectionPanel = null!;

    /// <summary>Minimum drag distance for pulling the car part out of the selection panel, in canvas units.</summary>
    public float dragTreshold = 50;

    /// <summary>Drag direction for pulling the car part out of the selection panel.</summary>
    public DragOutDir dragOutDir = DragOutDir.Down;

    /// <summary>Pointer that is pressing the slot, or null.</summary>
    PointerEvent? touchEventaData;

    /// <summary>
    /// Whether the current drag has strayed from <see cref="dragOutDir"/>. It then counts as scrolling, and can no longer pull the car part
    /// out.
    /// </summary>
    bool scrollDragInited;

    /// <summary>Game time at which the current car part appeared in the slot, in seconds, or null.</summary>
    double? partShownTime;

    public enum DragOutDir { Left, Right, Up, Down }

    /// <summary>Prefab of the offered car part.</summary>
    public BuildACarCarComponent CarComponentPrefab { get; private set; } = null!;

    bool IDragListener.RequiresDeliberateDrag => true;

    bool WasPartJustShown => Time.Now - partShownTime < NoticeSeconds;

    static BuildACarController Controller => BuildACarController.Instance!;

    Vector2 DragOutDirection => dragOutDir switch
    {
        DragOutDir.Left => -Vector2.UnitX,
        DragOutDir.Right => Vector2.UnitX,
        DragOutDir.Up => Vector2.UnitY,
        _ => -Vector2.UnitY,
    };

    public void ShowPart(BuildACarCarComponent part)
    {
        CarComponentPrefab = part;
        optionImage.Texture = part.componentImage;
        AnimatePartIn();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (touchEventaData is { IsDown: true }) return;
        if (WasPartJustShown) AnimatePartIn();
        touchEventaData = pointer;
        scrollDragInited = false;
        Controller.CancelTimeout();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventaData) return;
        touchEventaData = null;
        if (pointer.IsDragging || WasPartJustShown) Controller.ResetTimeout();
        else ItemDrop();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer != touchEventaData) return;
        var offset = pointer.Position - pointer.PressPosition;
        if (GetLengthOnCanvas(offset) <= dragTreshold) return;
        float angle = Angle.Between(new Vector3(offset, 0), new Vector3(DragOutDirection, 0));
        bool hasStrayed = angle is > MaxStrayAngle and < BackwardsAngle;
        if (hasStrayed) scrollDragInited = true;
        else if (angle <= MaxStrayAngle && !scrollDragInited) ItemDragOut(pointer);
    }

    /// <summary>Converts the length of a screen offset from pixels to canvas units.</summary>
    float GetLengthOnCanvas(Vector2 offset) => offset.Length() * canvas.Rect.Height / Screen.Height;

    /// <summary>Releases the slot's pointer, as if the player had lifted the finger.</summary>
    public void ForcePointerUp()
    {
        touchEventaData = null;
        Controller.ResetTimeout();
    }

    /// <summary>
    /// Animates the picture of the new car part to draw attention to it, and restarts the time for which taps are ignored.
    /// </summary>
    void AnimatePartIn()
    {
        partShownTime = Time.Now;
        Tweening.Kill(optionImage.Transform);
        optionImage.Transform.LocalScale = Vector3.One;
        optionImage.Transform.PunchScale(new(.2f), NoticeSeconds, vibrato: 4, elasticity: .3f);
    }

    void ItemDragOut(PointerEvent pointer) => Take(part => part.DragSpawn(pointer));

    void ItemDrop() => Take(static part => part.TapSpawn());

    /// <summary>Spawns the offered car part, and makes the selection panel offer the next parts.</summary>
    void Take(Action<BuildACarCarComponent> spawn)
    {
        buildACarSelectionPanel.ForcePointerUp();
        var part = CarComponentPrefab.Object.Copy(isActive: true).Require<BuildACarCarComponent>();
        spawn(part);
        buildACarSelectionPanel.SetActiveMenuOptions(this);
    }
}
