using AudioId = Mobbi.FoodFun.PizzaPuzzlesController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>
/// An outline on the pizza, a topping on the panel that hands out copies, or such a copy, which lands in an outline of its kind.
/// </summary>
public sealed class PizzaTopping : Component, IPointerDown, IPointerClick, IDragBegin
{
    public enum ToppingState { Invalid, Empty, Draggable, Stationary, Spawner }

    /// <summary>How far above the board a piece is carried and lies in its slot, and its size while it is carried.⧉3</summary>
    const float CarriedHeight = 1;
    const float LyingHeight = .1f;
    const float CarriedSize = 1.5f;

    static readonly Colour selectedColor = new(0xD04B96);
    static readonly Colour unSelectedColor = new(0xE3CD61);

    public ToppingData.ToppingType Type;
    public bool IsEmptySlot;

    /// <summary>What a topping of the panel hands out.</summary>
    public SceneObject clonePrefab = null!;

    public ModelRenderer image = null!;

    PizzaTopping? spawner;
    Coroutine? wiggling;
    Vector3 origEulers;

    public bool IsSpawner { get; set; }

    public bool IsDisabled { get; set; }

    /// <summary>A slot is so from the moment a copy is bound for it.</summary>
    public bool IsOccupied { get; private set; }

    public bool IsPlaced { get; private set; }

    public bool IsDraggable => spawner is not null;

    public ToppingState State => IsDisabled || IsOccupied || IsPlaced ? ToppingState.Stationary
        : IsDraggable ? ToppingState.Draggable
        : IsEmptySlot ? ToppingState.Empty
        : IsSpawner ? ToppingState.Spawner
        : ToppingState.Invalid;

    static PizzaPuzzlesController Game => PizzaPuzzlesController.Instance!;

    float Radius => PizzaPuzzlesController.SlotRadius * PizzaPuzzlesController.Unit * Transform.LocalScale.X;

    public void SetSelected(bool isSelected)
    {
        image.Colour = isSelected ? selectedColor : unSelectedColor;
        if (isSelected) Squeeze();
    }

    public void SetVisible(bool isVisible) => image.Object.IsActive = isVisible;

    public void ResetRotation()
    {
        wiggling?.Stop();
        if (Object.IsActive) Transform.LocalAngles = origEulers;
    }

    public void PopIntoPlace()
    {
        if (IsSpawner) Transform.LocalScale = Vector3.One;
        Object.IsActive = true;
        SetVisible(true);
        MakeToppingAppear();
    }

    public void Wiggle()
    {
        wiggling?.Stop();
        wiggling = WiggleRoutine(speed: Chance.Happens(.5f) ? 10 : -10);
    }

    public void Vanish()
    {
        Game.PlayAudio(AudioId.toppings_vanish);
        Transform.ScaleTo(0, .3f).Eased(Ease.InBack);
    }

    /// <summary>Sends a copy into the target, if that is of this kind.</summary>
    /// <param name="durationMultiplier">Seconds for each unit of the way.</param>
    public void HandleSpawnTap(float durationMultiplier)
    {
        Game.ResetTimeout();
        if (Game.SelectedTopping is not { } target || target.Type != Type) return;
        var copy = SpawnClone();
        Game.PlayAudio(AudioId.topping_return_to_board);
        copy.Run(copy.MoveToTargetRoutine(target, Vector3.Distance(Transform.Position, target.Transform.Position) * durationMultiplier,
            arc: 2));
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
        if (State == ToppingState.Spawner) HandleSpawnTap(.05f);
        else if (State == ToppingState.Empty) Game.SetSelectedTopping(this);
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (Game.IsDragging || State != ToppingState.Spawner || !image.IsActiveAndEnabled) return;
        var copy = SpawnClone();
        copy.Run(copy.DragRoutine(pointer));
    }

    protected override void OnCreated()
    {
        origEulers = Transform.LocalAngles;
        if (IsEmptySlot) SetSelected(false);
    }

    void Squeeze() => image.Transform.PunchScale(new(.18f, .18f, 0), .4f, vibrato: 6);

    PizzaTopping SpawnClone()
    {
        Game.IsDragging = true;
        var copy = Game.Create(clonePrefab, Game.UICanvas);
        copy.spawner = this;
        copy.Transform.SetPose(Transform.Position.Add(y: CarriedHeight), Transform.Rotation);
        copy.Transform.LocalScale = new(CarriedSize);
        copy.Object.IsActive = true;
        SetVisible(false);
        return copy;
    }

    /// <summary>The nearest free slot of its kind that it overlaps.</summary>
    PizzaTopping? FindDropTarget()
    {
        float DistanceTo(PizzaTopping slot) => (slot.Transform.Position - Transform.Position).With(y: 0).Length();
        return Game.ToppingsOnPizza.Where(slot => slot is { IsActiveAndEnabled: true, State: ToppingState.Empty } && slot.Type == Type
            && DistanceTo(slot) < slot.Radius + Radius)
            .MinBy(DistanceTo);
    }

    Coroutine WiggleRoutine(float speed) => Over(1.5f,
        progress => Transform.LocalAngles = origEulers.Add(z: (1 - progress) * MathF.Sin(1.5f * progress * speed) * 45));

    Coroutine MakeToppingAppear()
    {
        var size = Transform.LocalScale;
        Game.IsDragging = true;
        return Over(.2f, progress => Transform.LocalScale = size * MathF.Max(Easing.Back.Out(progress), .01f),
            onComplete: static () => Game.IsDragging = false);
    }

    IEnumerator<Wait> DragRoutine(PointerEvent pointer)
    {
        Plane level = new(Vector3.UnitY, -Transform.Position.Y);
        var offset = Transform.Position - level.PointUnder(pointer, Camera.Main) ?? default;
        Game.CancelTimeout();
        while (true)
        {
            Transform.Position = level.PointUnder(pointer, Camera.Main) + offset ?? Transform.Position;
            if (!pointer.IsDown) break;
            yield return Wait.Frame;
        }
        Game.ResetTimeout();
        Run(FindDropTarget() is { } dropTarget ? PlaceTopping(dropTarget) : ReturnTopping());
    }

    IEnumerator<Wait> PlaceTopping(PizzaTopping slot) => MoveToTargetRoutine(slot, .1f, arc: 0);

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

    IEnumerator<Wait> ReturnTopping()
    {
        Game.IsDragging = true;
        Game.PlayAudio(AudioId.topping_return_to_board);
        var home = spawner!.Transform.Position;
        float size = spawner.image.Transform.Scale.X;
        yield return Fly(home, Vector3.Distance(Transform.Position, home) * .05f, arc: 2,
            eased => Transform.LocalScale = new(float.Lerp(CarriedSize, size, eased)));
        Game.IsDragging = false;
        spawner.SetVisible(true);
        Object.Destroy();
    }

    /// <param name="arc">How far it bows towards the top of the picture, and half as far up from the table.</param>
    Coroutine Fly(Vector3 to, float seconds, float arc, Action<float> meanwhile)
    {
        var from = Transform.Position;
        return Over(seconds, progress =>
        {
            float eased = Easing.Quadratic.Out(progress);
            Transform.Position = Vector3.Lerp(from, to, eased) + new Vector3(0, .5f, 1) * (arc * Curves.Arc(progress));
            meanwhile(eased);
        });
    }
}
