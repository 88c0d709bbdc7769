namespace Mobbi.PlayHouse;

/// <summary>The bathroom's lamp, whose taps count as play.</summary>
sealed class BathroomLight : HangingLamp
{
    public override void OnPointerClick(PointerEvent pointer)
    {
        BathroomController.Instance.CancelTimeOut();
        base.OnPointerClick(pointer);
    }
}
