namespace Mobbi.PlayHouse;

/// <summary>Teddy bear in the playroom. Bounces and slides like a kid, but does not walk or look around, and growls when tapped.</summary>
sealed class PlayroomBear : PlayroomKid
{
    public SoundClip[] growlClips = [];

    Quaternion originalRotation;

    public PlayroomBear()
    {
        walkToHangHeight = 0;
        autoTurnToCamera = false;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        originalRotation = Transform.Rotation;
    }

    public override bool IsIdle() => true;

    // A teddy bear has no animations for looking around, blinking and hanging in the air.
    public override bool CanLookAround() => false;
    public override void BlinkEyes() { }
    protected override void SetInAirAnimationState() { }

    public override Quaternion GetDropRotation() => originalRotation;

    protected override void React()
    {
        string growlTrigger = GameRandom.Happens(.5f) ? "EndCouch" : "AlternateCouch";
        this.SetTriggerBriefly(growlTrigger, resetAfter: .1f);
        Play(GameRandom.Pick(growlClips));
    }

    protected override void HandleOnDragBegin(PointerEvent eventData) => Transform.Rotation = originalRotation;
}
