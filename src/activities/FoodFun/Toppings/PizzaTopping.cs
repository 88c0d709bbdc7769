using AudioId = Mobbi.FoodFun.PizzaPuzzlesController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>
/// Component for a slot on the pizza, a topping on the panel, or a clone of such a topping. The player fills the slots with clones of the
/// same type.
/// </summary>
public sealed class PizzaTopping : Component, IPointerDown, IPointerClick, IDragBegin
{
    public enum ToppingState { Invalid, Empty, Draggable, Stationary, Spawner }

    /// <summary>Height of a dragged topping above the pizza board, in units.</summary>
    const float CarriedHeight = 1;

    /// <summary>Height of a topping in its slot above the pizza board, in units.</summary>
    const float LyingHeight = .1f;

    /// <summary>Scale of a topping while it is dragged.</summary>
    const float CarriedSize = 1.5f;

    /// <summary>Duration of a topping's flight for each unit of distance, in seconds.</summary>
    const float FlightSecondsPerUnit = .05f;

    const float WiggleSeconds = 1.5f;

    static readonly Colour selectedColor = new(0xD04B96);
    static readonly Colour unSelectedColor = new(0xE3CD61);

    public ToppingData.ToppingType Type;
    public bool IsEmptySlot;

    /// <summary>Prefab of the clones that a topping on the panel creates.</summary>
    public SceneObject clonePrefab = null!;

    public ModelRenderer image = null!;

    PizzaTopping? spawner;
    Coroutine? wiggling;
    Vector3 origEulers;

    /// <summary>Whether this is the source topping on the panel, which spawns clones of itself.</summary>
    public bool IsSpawner { get; set; }

    public bool IsDisabled { get; set; }

    /// <summary>Whether the slot on the pizza is filled or a topping is on its way to it.</summary>
    public bool IsOccupied { get; private set; }

    public bool IsPlaced { get; private set; }

    public bool IsDraggable => spawner is not null;

    public ToppingState State
    {
        get
        {
            if (IsDisabled || IsOccupied || IsPlaced) return ToppingState.Stationary;
            if (IsDraggable) return ToppingState.Draggable;
            if (IsEmptySlot) return ToppingState.Empty;
            return IsSpawner ? ToppingState.Spawner : ToppingState.Invalid;
        }
    }

    static PizzaPuzzlesController Game => PizzaPuzzlesController.Instance!;

    float Radius => PizzaPuzzlesController.SlotRadius * PizzaPuzzlesController.Unit * Transform.LocalScale.X;

    protected override void OnCreated()
    {
        origEulers = Transform.LocalEulerAngles;
        if (IsEmptySlot) SetSelected(false);
    }

    public void SetSelected(bool isSelected)
    {
        image.Colour = isSelected ? selectedColor : unSelectedColor;
        if (isSelected) Squeeze();
    }

    void Squeeze() => image.Transform.PunchScale(new(.18f, .18f, 0), seconds: .4f, vibrato: 6);

    public void SetVisible(bool isVisible) => image.Object.IsActive = isVisible;

    public void ResetRotation()
    {
        wiggling?.Stop();
        if (Object.IsActive) Transform.LocalEulerAngles = origEulers;
    }

    public void PopIntoPlace()
    {
        if (IsSpawner) Transform.LocalScale = Vector3.One;
        Object.IsActive = true;
        SetVisible(true);
        MakeToppingAppear();
    }

    Coroutine MakeToppingAppear()
    {
        var size = Transform.LocalScale;
        Game.IsDragging = true;
        return Over(.2f, progress => Transform.LocalScale = size * MathF.Max(Easing.Back.Out(progress), .01f),
            onComplete: static () => Game.IsDragging = false);
    }

    public void Wiggle()
    {
        wiggling?.Stop();
        wiggling = WiggleRoutine(speed: GameRandom.Happens(.5f) ? 10 : -10);
    }

    /// <summary>Rocks the topping with a decreasing angle.</summary>
    /// <param name="speed">Speed of the rocking in radians per second. Negative to start in the other direction.</param>
    Coroutine WiggleRoutine(float speed) => Over(WiggleSeconds, progress =>
    {
        const float MaxAngle = 45;
        float damping = 1 - progress;
        float wave = MathF.Sin(WiggleSeconds * progress * speed);
        Transform.LocalEulerAngles = origEulers.Add(z: damping * wave * MaxAngle);
    });

    public void Vanish()
    {
        Game.PlayAudio(AudioId.toppings_vanish);
        Transform.ScaleTo(0, seconds: .3f).WithEase(Ease.InBack);
    }

    /// <summary>Sends a clone of this topping to the selected slot on the pizza, if the slot has the same type.</summary>
    /// <param name="durationMultiplier">Duration of the flight for each unit of distance, in seconds.</param>
    public void HandleSpawnTap(float durationMultiplier)
    {
        Game.ResetTimeout();
        if (Game.SelectedTopping is not { } target || target.Type != Type) return;
        var clone = SpawnClone();
        Game.PlayAudio(AudioId.topping_return_to_board);
        float distance = Vector3.Distance(Transform.Position, target.Transform.Position);
        clone.RunCoroutine(clone.MoveToTargetRoutine(target, distance * durationMultiplier, arc: 2));
    }

    PizzaTopping SpawnClone()
    {
        Game.IsDragging = true;
        var clone = Game.CreateTopping(clonePrefab, Game.UICanvas);
        clone.spawner = this;
        clone.Transform.SetPose(Transform.Position.Add(y: CarriedHeight), Transform.Rotation);
        clone.Transform.LocalScale = new(CarriedSize);
        clone.Object.IsActive = true;
        SetVisible(false);
        return clone;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        Game.ResetTimeout();
        Squeeze();
        Sound.Restart("sfx_tap", Transform);
        if (!Game.IsDragging && State == ToppingState.Spawner) ResetRotation();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Game.IsDragging || pointer.IsDragging) return;
        if (State == ToppingState.Spawner) HandleSpawnTap(FlightSecondsPerUnit);
        else if (State == ToppingState.Empty) Game.SetSelectedTopping(this);
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (Game.IsDragging || State != ToppingState.Spawner || !image.IsActiveAndEnabled) return;
        var clone = SpawnClone();
        clone.RunCoroutine(clone.DragRoutine(pointer));
    }

    /// <summary>Returns the nearest free slot on the pizza that has the same type as this topping and overlaps it, or null.</summary>
    PizzaTopping? FindDropTarget() => Game.ToppingsOnPizza.Where(CanDropOn).MinBy(GetDistanceTo);

    bool CanDropOn(PizzaTopping slot)
    {
        bool isFree = slot is { IsActiveAndEnabled: true, State: ToppingState.Empty };
        return isFree && slot.Type == Type && GetDistanceTo(slot) < slot.Radius + Radius;
    }

    float GetDistanceTo(PizzaTopping slot) => (slot.Transform.Position - Transform.Position).With(y: 0).Length();

    IEnumerator<Wait> DragRoutine(PointerEvent pointer)
    {
        Plane dragPlane = new(Vector3.UnitY, -Transform.Position.Y);
        var offset = dragPlane.GetPointUnder(pointer, Camera.Main) is { } grabbedPoint ? Transform.Position - grabbedPoint : default;
        Game.CancelTimeout();
        while (true)
        {
            if (dragPlane.GetPointUnder(pointer, Camera.Main) is { } point) Transform.Position = point + offset;
            if (!pointer.IsDown) break;
            yield return Wait.NextFrame;
        }
        Game.ResetTimeout();
        RunCoroutine(FindDropTarget() is { } dropTarget ? PlaceTopping(dropTarget) : ReturnTopping());
    }

    IEnumerator<Wait> PlaceTopping(PizzaTopping slot) => MoveToTargetRoutine(slot, seconds: .1f, arc: 0);

    IEnumerator<Wait> MoveToTargetRoutine(PizzaTopping slot, float seconds, float arc)
    {
        Game.IsDragging = true;
        IsPlaced = true;
        slot.IsOccupied = true;
        var rotation = Transform.Rotation;
        var size = Transform.LocalScale;
        yield return Fly(slot.Transform.Position.Add(y: LyingHeight), seconds, arc, eased =>
        {
            Transform.Rotation = Blend.Lerp(rotation, slot.Transform.Rotation, eased);
            Transform.LocalScale = Vector3.Lerp(size, slot.Transform.LocalScale, eased);
        });
        Transform.Parent = slot.Transform;
        slot.SetVisible(false);
        Squeeze();
        Game.PlayAudio(AudioId.topping_drop_on_pizza);
        Game.IsDragging = false;
        Game.CheckCompletion();
        spawner!.PopIntoPlace();
    }

    /// <summary>Moves the topping to a position in an arc.</summary>
    /// <param name="arc">Height of the arc towards the top of the screen. The topping also rises above the board by half of this
    /// height.</param>
    /// <param name="onProgress">Called in each frame with the eased progress from 0 to 1.</param>
    Coroutine Fly(Vector3 end, float seconds, float arc, Action<float> onProgress)
    {
        var start = Transform.Position;
        return Over(seconds, progress =>
        {
            float eased = Easing.Quadratic.Out(progress);
            Transform.Position = Vector3.Lerp(start, end, eased) + new Vector3(0, .5f, 1) * (arc * Curves.Arc(progress));
            onProgress(eased);
        });
    }

    IEnumerator<Wait> ReturnTopping()
    {
        Game.IsDragging = true;
        Game.PlayAudio(AudioId.topping_return_to_board);
        var home = spawner!.Transform.Position;
        float size = spawner.image.Transform.Scale.X;
        yield return Fly(home, Vector3.Distance(Transform.Position, home) * FlightSecondsPerUnit, arc: 2,
            eased => Transform.LocalScale = new(float.Lerp(CarriedSize, size, eased)));
        Game.IsDragging = false;
        spawner.SetVisible(true);
        Object.Destroy();
    }
}
