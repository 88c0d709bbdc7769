namespace Mobbi.PlayHouse;

/// <summary>Ceiling lamp of the bathroom. Tapping it also restarts the idle timer.</summary>
sealed class BathroomLight : HangingLamp
{
    public override void OnPointerClick(PointerEvent pointer)
    {
        BathroomController.Instance.CancelTimeOut();
        base.OnPointerClick(pointer);
    }
}
