namespace Mobbi.ConstructionSite;

/// <summary>Member of the family that will live in the new house. Waves or laughs when tapped, and cannot be dragged.</summary>
public sealed class BasicHuman : Human
{
    /// <summary>Maximum press duration for a tap, in seconds.</summary>
    const float MaxClickSeconds = .3f;

    /// <summary>Minimum time between responses to taps, in seconds.</summary>
    const float ClickCooldown = 3;

    /// <summary>Duration of the facial expression after a tap, in seconds.</summary>
    const float ExpressionSeconds = 2;

    /// <summary>Delay before the family member looks away from a brick, in seconds.</summary>
    const float ResetLookDelay = 4;

    /// <summary>Name of the sound for the family member's laugh when tapped.</summary>
    public string laughClip = "vo_character_laugh";

    double pointerTime;
    double lastClick = double.NegativeInfinity;

    public void SetLookTarget(Transform point) => SetTemporaryObjectOfInterest(point, ResetLookDelay, overrideCurrent: true);

    public override bool CanLookAround() => true;

    public override void OnPointerDown(PointerEvent eventData) => pointerTime = Time.Now;

    public override void OnPointerUp(PointerEvent eventData)
    {
        bool isTap = Time.Now - pointerTime < MaxClickSeconds;
        bool isCoolingDown = Time.Now - lastClick <= ClickCooldown;
        if (!isTap || isCoolingDown) return;
        lastClick = pointerTime;
        InteractionChoice();
    }

    void InteractionChoice()
    {
        if (CurrentWalkSpeed > 0) return;
        if (GameRandom.Happens(.5f)) GreetPlayer();
        else Laugh();
    }

    void GreetPlayer()
    {
        WaveAt(Camera.GetCameraOf(this).Transform);
        ExpressionChange(HumanExpression.Excited, ExpressionSeconds);
    }

    void Laugh()
    {
        animator.SetTrigger("Laugh");
        ExpressionChange(HumanExpression.Laughing2, ExpressionSeconds);
        Sound.Play(laughClip, Transform);
    }
}
