namespace Mobbi.PlayHouse;

/// <summary>The bathroom's lamp. A tap on it also restarts the idle timer.</summary>
sealed class BathroomLight : HangingLamp
{
    public override void OnPointerClick(PointerEvent pointer)
    {
        BathroomController.Instance.CancelTimeOut();
        base.OnPointerClick(pointer);
    }
}
