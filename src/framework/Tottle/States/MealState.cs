namespace Mobbi.Tottle.States;

/// <summary>
/// Base class for the states in which a figure eats or drinks. Emits crumbs or drops at regular intervals. The figure cannot be dragged in
/// the meantime.
/// </summary>
public abstract class MealState : AbstractPlayThroughState
{
    // Number of frames between two emissions of crumbs or drops.
    const int FramesPerBite = 25;

    int frameCount;

    protected MealState(ITottleState? nextState) => this.nextState = nextState;

    /// <summary>Multiplier for the speed of the crumbs or drops that the eating or drinking figure emits.</summary>
    protected abstract int ParticleForce { get; }

    protected override void HandleUpdate(float deltaTime)
    {
        frameCount++;
        if (frameCount % FramesPerBite == 0) tottle.head.TakeBite(ParticleForce);
        base.HandleUpdate(deltaTime);
    }

    /// <summary>Starts the eating or drinking animation, and sets the colours of the crumbs or drops.</summary>
    /// <param name="animatorState">Hash of the animator state that determines the duration.</param>
    /// <param name="startAnimation">Triggers the animation.</param>
    protected void PlayMealAnimation(RgbaColour color1, RgbaColour color2, int animatorState, Action startAnimation)
    {
        tottle.head.SetFoodColors(color1, color2);
        duration = GetDuration(animatorState);
        tottle.CanLookAround = false;
        startAnimation();
    }
}
