namespace Mobbi.WorldAnimals;

/// <summary>The mother. A tap lets her leap aside.</summary>
public sealed class GiraffeAdult : Giraffe
{
    public GiraffeCalf giraffeCalf = null!;

    public override void OnTap(PointerEvent eventData)
    {
        if (!IsIdle() || isInAir) return;
        if (isDragged || IsJumping || SnapPeg is not null || IsKissing) Trigger("TapReact", .15f);
        else
        {
            Jump(jumpDistance, jumpAirTime);
            giraffeCalf.StopGoKissMomCoroutine();
        }
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        kissActivityController?.AdultGiraffeBeginDrag();
        SavannaActivityController.Instance?.AllWatch(this);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        LookAround();
        SavannaActivityController.Instance?.AllLookAround(except: this);
        if (IsClumsyTap(eventData)) OnTap(eventData);
        else if (!isInAir && giraffeCalf.CanKiss) kissActivityController?.AdultGiraffeDropped();
    }
}
