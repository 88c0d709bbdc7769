namespace Mobbi.NumberTrain;

/// <summary>A present that does its trick while it is pressed, and for whoever holds it.</summary>
public abstract class Present : CelebrationProp
{
    /// <summary>Heard while it is at work.</summary>
    public SwellingLoop loop = null!;

    /// <summary>Its lid jumps while it is at work.</summary>
    public Animator animator = null!;

    public override void OnPointerDown(PointerEvent finger)
    {
        base.OnPointerDown(finger);
        Work(float.PositiveInfinity);
    }

    public override void OnPointerUp(PointerEvent finger)
    {
        Work(.3f);
        base.OnPointerUp(finger);
    }

    public override void DelightTriggered() => Work(2);

    /// <summary>For so many seconds, in place of any time before.</summary>
    protected abstract void Work(float seconds);
}
