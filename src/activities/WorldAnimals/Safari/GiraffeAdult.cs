namespace Mobbi.WorldAnimals;

/// <summary>Mother giraffe, which jumps aside when tapped.</summary>
public sealed class GiraffeAdult : Giraffe
{
    public GiraffeCalf giraffeCalf = null!;

    public override void OnTap(PointerEvent eventData)
    {
        if (!IsIdle() || isInAir) return;
        if (!CanJump)
        {
            SetTriggerBriefly("TapReact", resetAfter: .15f);
            return;
        }
        Jump(jumpDistance, jumpAirTime);
        giraffeCalf.StopGoKissMomCoroutine();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        kissActivityController?.AdultGiraffeBeginDrag();
        SavannaActivityController.Instance?.MakeOthersWatch(this);
    }

    protected override void HandleOnDragEnd(PointerEvent eventData)
    {
        LookAround();
        SavannaActivityController.Instance?.MakeOthersLookAround(except: this);
        if (!isInAir && giraffeCalf.CanKiss) kissActivityController?.AdultGiraffeDropped();
    }
}
