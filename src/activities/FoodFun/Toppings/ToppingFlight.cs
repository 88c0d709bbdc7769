using AudioId = Mobbi.FoodFun.PizzaPuzzlesController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>
/// Moves a cloned topping from the panel to a slot on the pizza, either in an arc after a tap or with the pointer during a drag.
/// </summary>
/// <param name="topping">Cloned topping to move.</param>
/// <param name="source">Source topping on the panel.</param>
sealed class ToppingFlight(PizzaTopping topping, PizzaTopping source)
{
    /// <summary>Flight time per unit of distance, in seconds.</summary>
    public const float SecondsPerUnit = .05f;

    /// <summary>Height of a placed topping above the pizza board, in units.</summary>
    const float LyingHeight = .1f;

    const float ArcHeight = 2;

    static PizzaPuzzlesController Game => PizzaPuzzlesController.Instance!;

    Transform Transform => topping.Transform;

    /// <summary>Makes the topping fly to a slot in an arc.</summary>
    /// <param name="secondsPerUnit">Flight time per unit of distance, in seconds.</param>
    public void FlyTo(PizzaTopping slot, float secondsPerUnit = SecondsPerUnit)
    {
        Game.PlayAudio(AudioId.topping_return_to_board);
        float distance = Vector3.Distance(source.Transform.Position, slot.Transform.Position);
        topping.RunCoroutine(MoveToTargetRoutine(slot, distance * secondsPerUnit, ArcHeight));
    }

    /// <summary>Makes the topping follow the pointer. On release, it lands in a slot or returns to the panel.</summary>
    public void Follow(PointerEvent pointer) => topping.RunCoroutine(DragRoutine(pointer));

    IEnumerator<Wait> DragRoutine(PointerEvent pointer)
    {
        Plane dragPlane = new(Vector3.UnitY, -Transform.Position.Y);
        var pressRay = Camera.GetCameraOf(topping).RayThrough(pointer.PressPosition);
        var grabbedPoint = GeometryClasses.FindIntersection(dragPlane, pressRay) ?? Transform.Position;
        var offset = Transform.Position - grabbedPoint;
        Game.CancelTimeout();
        while (true)
        {
            if (dragPlane.GetPointUnder(pointer, Camera.Main) is { } point) Transform.Position = point + offset;
            if (!pointer.IsDown) break;
            yield return Wait.NextFrame;
        }
        Game.ResetTimeout();
        if (pointer.MayBeTap && Game.SelectedTopping is { } selected && selected.Type == topping.Type) FlyTo(selected);
        else topping.RunCoroutine(FindDropTarget() is { } dropTarget ? PlaceTopping(dropTarget) : ReturnTopping());
    }

    /// <summary>Returns the closest free slot that overlaps the topping and has the same type, or null if there is none.</summary>
    PizzaTopping? FindDropTarget() => Game.ToppingsOnPizza.Where(CanDropOn).MinBy(GetDistanceTo);

    bool CanDropOn(PizzaTopping slot)
    {
        bool isFree = slot is { IsActiveAndEnabled: true, State: PizzaTopping.ToppingState.Empty };
        return isFree && slot.Type == topping.Type && GetDistanceTo(slot) < slot.Radius + topping.Radius;
    }

    float GetDistanceTo(PizzaTopping slot) => (slot.Transform.Position - Transform.Position).With(y: 0).Length();

    IEnumerator<Wait> PlaceTopping(PizzaTopping slot) => MoveToTargetRoutine(slot, seconds: .1f, arc: 0);

    IEnumerator<Wait> MoveToTargetRoutine(PizzaTopping slot, float seconds, float arc)
    {
        Game.IsDragging = true;
        topping.IsPlaced = true;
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
        topping.Squeeze();
        Game.PlayAudio(AudioId.topping_drop_on_pizza);
        Game.IsDragging = false;
        Game.CheckCompletion();
        source.PopIntoPlace();
    }

    IEnumerator<Wait> ReturnTopping()
    {
        Game.IsDragging = true;
        Game.PlayAudio(AudioId.topping_return_to_board);
        var home = source.Transform.Position;
        float size = source.image.Transform.Scale.X;
        yield return Fly(home, Vector3.Distance(Transform.Position, home) * SecondsPerUnit, ArcHeight,
            eased => Transform.LocalScale = new(float.Lerp(PizzaTopping.CarriedSize, size, eased)));
        Game.IsDragging = false;
        source.SetVisible(true);
        topping.Object.Destroy();
    }

    /// <summary>Moves the topping to a position in an arc.</summary>
    /// <param name="arc">Height of the arc towards the top of the screen. The topping also rises above the board by half this
    /// height.</param>
    /// <param name="onProgress">Called every frame with the eased progress from 0 to 1.</param>
    Coroutine Fly(Vector3 end, float seconds, float arc, Action<float> onProgress)
    {
        var start = Transform.Position;
        return topping.Over(seconds, progress =>
        {
            float eased = Easing.Quadratic.Out(progress);
            Transform.Position = Vector3.Lerp(start, end, eased) + new Vector3(0, .5f, 1) * (arc * Curves.Arc(progress));
            onProgress(eased);
        });
    }
}
