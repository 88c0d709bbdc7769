namespace Mobbi.ConstructionSite;

/// <summary>One of the family who will live in the house. A tap makes them wave or laugh; they cannot be carried off.</summary>
public sealed class BasicHuman : Human
{
    /// <summary>The longest press that is a tap, the pause between two answers, and how long a brick is looked at.⧉3</summary>
    const float MaxClickSeconds = .3f;
    const float ClickCooldown = 3;
    const float ResetLookDelay = 4;

    public string laughClip = "vo_character_laugh";

    double pointerTime;
    double lastClick = double.NegativeInfinity;

    public void SetLookTarget(Transform point) => SetTemporaryObjectOfInterest(point, ResetLookDelay, overrideCurrent: true);

    public override bool CanLookAround() => true;

    public override void OnPointerDown(PointerEvent eventData) => pointerTime = Time.Now;

    public override void OnPointerUp(PointerEvent eventData)
    {
        if (Time.Now - pointerTime >= MaxClickSeconds || Time.Now - lastClick <= ClickCooldown) return;
        lastClick = pointerTime;
        InteractionChoice();
    }

    void InteractionChoice()
    {
        if (CurrentWalkSpeed > 0) return;
        if (Chance.Happens(.5f))
        {
            WaveAt(Camera.For(this).Transform);
            ExpressionChange(HumanExpression.Excited, 2);
            return;
        }
        animator.SetTrigger("Laugh");
        ExpressionChange(HumanExpression.Laughing2, 2);
        Sound.Play(laughClip, Transform);
    }
}
