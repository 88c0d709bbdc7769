namespace Mobbi.Cars;

/// <summary>Somebody at the wheel who honks and waves when tapped.</summary>
public sealed class BuldACarDriver : Component, IPointerClick
{
    Animator animator = null!;
    MobbiCharacterHead characterHead = null!;
    MobbiHumanFace humanFace = null!;

    public void OnPointerClick(PointerEvent finger)
    {
        BuildACarController.Instance!.PlayAudio(BuildACarController.AudioId.Car_engine_horn_01, Transform);
        characterHead.SetTemporaryObjectOfInterest(Object.Scene.Eye!.Transform, 3, overrideCurrent: true);
        humanFace.PushExpression(HumanExpression.Singing, 2, overwriteAllPrevious: true);
        animator.SetTrigger("Wave");
    }

    protected override void OnStarted()
    {
        animator = this.Get<Animator>()!;
        characterHead = this.Get<MobbiCharacterHead>()!;
        humanFace = this.Get<MobbiHumanFace>()!;
        animator.SetBool("isSitting", true);
        animator.SetBool("isDriving", true);
        characterHead.CanLookAround = false;
    }
}
