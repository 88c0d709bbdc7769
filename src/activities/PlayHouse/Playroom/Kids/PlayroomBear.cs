namespace Mobbi.PlayHouse;

/// <summary>
/// Component for a teddy bear in the playroom. The bear bounces and slides like a kid, but does not walk or look around, and growls when
/// tapped.
/// </summary>
sealed class PlayroomBear : PlayroomKid
{
    public SoundClip[] growlClips = [];

    Quaternion originalRotation;

    public PlayroomBear()
    {
        walkToHangHeight = 0;
        autoTurnToCamera = false;
    }

    public override bool IsIdle() => true;

    public override bool CanLookAround() => false;

    public override void BlinkEyes() { }

    public override Quaternion GetDropRotation() => originalRotation;

    public override void OnTap(PointerEvent eventData)
    {
        this.SetTriggerBriefly(GameRandom.Happens(.5f) ? "EndCouch" : "AlternateCouch", resetAfter: .1f);
        Play(GameRandom.Pick(growlClips));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        originalRotation = Transform.Rotation;
    }

    protected override void HandleOnDragBegin(PointerEvent eventData) => Transform.Rotation = originalRotation;

    protected override void SetInAirAnimationState() { }
}
