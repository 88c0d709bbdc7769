namespace Mobbi.Cars;

/// <summary>
/// Driver of the sample car, who honks and waves when touched. Responds to the press rather than the tap, because the car would be gone
/// before the player releases the pointer.
/// </summary>
public sealed class BuldACarDriver : Component, IPointerDown
{
    Animator animator = null!;
    MobbiCharacterHead characterHead = null!;
    MobbiHumanFace humanFace = null!;

    public void OnPointerDown(PointerEvent pointer)
    {
        BuildACarController.Instance.PlayAudio(BuildACarController.AudioId.Car_engine_horn_01, Transform);
        characterHead.CanLookAround = true;
        characterHead.SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, timeOut: 3, overrideCurrent: true);
        humanFace.PushExpression(HumanExpression.Singing, duration: 2, overwriteAllPrevious: true);
        animator.SetTrigger("Wave");
    }

    protected override void OnStarted()
    {
        animator = this.RequireInChildren<Animator>();
        characterHead = this.RequireInChildren<MobbiCharacterHead>();
        humanFace = this.RequireInChildren<MobbiHumanFace>();
        animator.SetBool("isSitting", true);
        animator.SetBool("isDriving", true);
        characterHead.CanLookAround = false;
    }
}
