using static Mobbi.Farm.ScrumptiousStrawberriesController;

namespace Mobbi.Farm;

/// <summary>Attendant in the hut of the strawberry patch, who greets each customer, and the player when tapped.</summary>
public sealed class StrawberryHutAttendant : Human
{
    const int WavingLayer = 2;

    bool isReacting;

    Transform CameraTransform => Camera.GetCameraOf(this).Transform;

    public override bool CanBeDragged => false;

    public void SayHi(Transform target, bool longVo)
    {
        if (isReacting) return;
        isReacting = true;
        animator.SetLayerWeight(WavingLayer, 1);
        WaveAt(target);
        var voice = longVo ? AudioId.FVO_Celebrate : AudioId.Hello_Generic;
        float seconds = ScrumptiousStrawberriesController.Instance.PlayVO(voice);
        ExpressionChange(HumanExpression.Singing, seconds);
        CallAfter(seconds, () => isReacting = false);
    }

    public void Celebrate()
    {
        const float Seconds = 1.5f;
        animator.SetLayerWeight(WavingLayer, 0);
        animator.SetTrigger("Happy");
        SetTemporaryObjectOfInterest(CameraTransform, Seconds, overrideCurrent: true);
        ExpressionChange(HumanExpression.Singing, Seconds);
        CallAfter(Seconds, () => isReacting = false);
    }

    public override void OnPointerClick(PointerEvent eventData) => SayHi(CameraTransform, longVo: true);

    public override bool CanLookAround() => true;
}
