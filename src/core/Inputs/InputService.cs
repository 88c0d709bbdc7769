namespace Quillmark.Inputs.Services;

/// <summary>Tracks the touches of all fingers (multi-touch). Updated once per frame.</summary>
public class InputService : IInputService
{
    readonly Dictionary<int, TouchInfo> touches = [];
    readonly List<TouchInfo> activeTouches = new(5);

    // Fingers whose touches are tracked, by finger ID.
    readonly Dictionary<int, PointerEvent> fingers = [];

    // Fingers that were already down when the service was created. They are ignored.
    readonly List<PointerEvent> initialTouches = [.. Pointers.Fingers];

    public virtual TouchInfo[] ActiveTouches
    {
        get
        {
            activeTouches.Clear();
            foreach (var touch in touches.Values)
                if (touch.phase != TouchPhase.Ended) activeTouches.Add(touch);
            return [.. activeTouches];
        }
    }

    public virtual TouchInfo GetTouch(int uniqueIndex) => touches[uniqueIndex];

    public virtual TouchInfo CreateTouch(int pointerID, Vector2 position)
    {
        StartTouch(pointerID, position);
        return touches[pointerID];
    }

    public virtual void ClearTouches() => touches.Clear();

    public virtual void Update()
    {
        EndReleasedTouches();
        UpdateFingers();
        AddNewFingers();
    }

    void EndReleasedTouches()
    {
        foreach (var touch in touches.Values)
        {
            if (touch.phase == TouchPhase.Released) touch.phase = TouchPhase.Ended;
        }
    }

    void UpdateFingers()
    {
        foreach (var (id, pointer) in fingers)
        {
            if (pointer.IsDown)
            {
                SetTouchPosition(id, pointer.Position);
                continue;
            }
            ReleaseTouch(id, pointer.Position);
            // A dictionary allows removals during its enumeration.
            fingers.Remove(id);
        }
    }

    void AddNewFingers()
    {
        foreach (var pointer in Pointers.Fingers)
        {
            // A finger that touches the screen again immediately has to wait until its previous touch has ended.
            if (initialTouches.Contains(pointer) || fingers.ContainsKey(pointer.Id) || IsReleased(pointer.Id)) continue;
            fingers[pointer.Id] = pointer;
            StartTouch(pointer.Id, pointer.Position);
        }
    }

    bool IsReleased(int id) => touches.TryGetValue(id, out var touch) && touch.phase == TouchPhase.Released;

    void StartTouch(int id, Vector2 position)
    {
        if (!touches.TryGetValue(id, out var touch))
        {
            touch = new();
            touches[id] = touch;
        }
        touch.Begin(id, position);
    }

    void ReleaseTouch(int id, Vector2 position)
    {
        if (touches.TryGetValue(id, out var touch)) touch.Release(position);
    }

    void SetTouchPosition(int id, Vector2 position)
    {
        if (touches.TryGetValue(id, out var touch)) touch.MoveTo(position);
    }
}
