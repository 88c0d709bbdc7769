namespace Mobbi.ConstructionSite;

/// <summary>One of the family who will live in the house. A tap makes them wave or laugh; they cannot be carried off.</summary>
public sealed class BasicHuman : Human
{
    /// <summary>The pause between two answers, and how long a brick is looked at.</summary>
    const float ClickAvailable = 3, ResetLookDelay = 4;

    public string laughClip = "vo_character_laugh";

    double lastClick = double.NegativeInfinity;

    public void SetLookTarget(Transform point) => SetTemporaryObjectOfInterest(point, ResetLookDelay, overrideCurrent: true);

    public override bool CanLookAround() => true;

    public override void OnPointerDown(PointerEvent eventData) { }

    public override void OnPointerUp(PointerEvent eventData)
    {
        if (!eventData.CanClick || Time.Now - lastClick <= ClickAvailable) return;
        lastClick = Time.Now;
        InteractionChoice();
    }

    void InteractionChoice()
    {
        if (CurrentWalkSpeed > 0) return;
        if (Chance.Happens(.5f))
        {
            WaveAt(Camera.Of(this).Transform);
            ExpressionChange(HumanExpression.Excited, 2);
            return;
        }
        animator.SetTrigger("Laugh");
        ExpressionChange(HumanExpression.Laughing2, 2);
        Sound.Play(laughClip, Transform);
    }
}
