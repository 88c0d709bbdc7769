using AudioId = Mobbi.FoodFun.PizzaPuzzlesController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>
/// Slot on the pizza, source topping on the panel, or clone of a source topping. The player fills the slots with clones of the same type.
/// </summary>
public sealed class PizzaTopping : Component, IPointerDown, IPointerClick, IDrag
{
    public enum ToppingState { Invalid, Empty, Draggable, Stationary, Spawner }

    /// <summary>Height of a dragged topping above the pizza board, in units.</summary>
    const float CarriedHeight = 1;

    /// <summary>Scale of a dragged topping.</summary>
    internal const float CarriedSize = 1.5f;

    const float WiggleSeconds = 1.5f;

    static readonly Colour selectedColor = new(0xD04B96);
    static readonly Colour unSelectedColor = new(0xE3CD61);

    public ToppingData.ToppingType Type;
    public bool IsEmptySlot;

    /// <summary>Prefab for clones of a source topping.</summary>
    public SceneObject clonePrefab = null!;

    public ModelRenderer image = null!;

    /// <summary>Movement of a cloned topping from the panel to the pizza. Null for slots and source toppings.</summary>
    ToppingFlight? flight;

    Coroutine? wiggling;
    Vector3 origEulers;

    /// <summary>Whether this is a source topping on the panel, which spawns clones of itself.</summary>
    public bool IsSpawner { get; set; }

    public bool IsDisabled { get; set; }

    /// <summary>Whether the slot is filled or a topping is on its way to it.</summary>
    public bool IsOccupied { get; internal set; }

    public bool IsPlaced { get; internal set; }

    public bool IsDraggable => flight is not null;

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

    bool IDragListener.CanBeDragged => State == ToppingState.Spawner;

    static PizzaPuzzlesController Game => PizzaPuzzlesController.Instance!;

    internal float Radius => PizzaPuzzlesController.SlotRadius * PizzaPuzzlesController.Unit * Transform.LocalScale.X;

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

    internal void Squeeze() => image.Transform.PunchScale(new(.18f, .18f, 0), seconds: .4f, vibrato: 6);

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

    /// <summary>Rocks the topping back and forth with decreasing amplitude.</summary>
    /// <param name="speed">Angular frequency in radians per second. Negative to start in the opposite direction.</param>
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

    /// <summary>Handles a tap on a source topping. Sends a clone to the selected slot if the types match.</summary>
    /// <param name="durationMultiplier">Flight time per unit of distance, in seconds.</param>
    public void HandleSpawnTap(float durationMultiplier)
    {
        Game.ResetTimeout();
        if (Game.SelectedTopping is not { } target || target.Type != Type) return;
        SpawnClone().FlyTo(target, durationMultiplier);
    }

    /// <summary>Creates a clone of this topping, and hides the original until the clone has landed.</summary>
    /// <returns>The clone's flight, which has not started yet.</returns>
    ToppingFlight SpawnClone()
    {
        Game.IsDragging = true;
        var clone = Game.CreateTopping(clonePrefab, Game.UICanvas);
        clone.flight = new(clone, source: this);
        clone.Transform.SetPose(Transform.Position.Add(y: CarriedHeight), Transform.Rotation);
        clone.Transform.LocalScale = new(CarriedSize);
        clone.Object.IsActive = true;
        SetVisible(false);
        return clone.flight;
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
        if (State == ToppingState.Spawner) HandleSpawnTap(ToppingFlight.SecondsPerUnit);
        else if (State == ToppingState.Empty) Game.SetSelectedTopping(this);
    }

    // Not only when the drag begins, because another topping may still be moving then.
    public void OnDrag(PointerEvent pointer)
    {
        if (Game.IsDragging || State != ToppingState.Spawner || !image.IsActiveAndEnabled) return;
        SpawnClone().Follow(pointer);
    }
}
