namespace Mobbi.Tottle.States;

/// <summary>
/// Base class for eating and drinking states. The figure emits crumbs or drops at regular intervals, and cannot be dragged.
/// </summary>
public abstract class MealState : AbstractPlayThroughState
{
    // Number of frames between two emissions of crumbs or drops.
    const int FramesPerBite = 25;

    int frameCount;

    protected MealState(ITottleState? nextState) => this.nextState = nextState;

    /// <summary>Speed multiplier for the crumbs or drops that the figure emits.</summary>
    protected abstract int ParticleForce { get; }

    protected override void HandleUpdate(float deltaTime)
    {
        frameCount++;
        if (frameCount % FramesPerBite == 0) tottle.head.TakeBite(ParticleForce);
        base.HandleUpdate(deltaTime);
    }

    /// <summary>Starts the eating or drinking animation, and sets the colours of the crumbs or drops.</summary>
    /// <param name="animatorState">Hash of the animator state whose length is the duration of the meal.</param>
    /// <param name="startAnimation">Triggers the animation.</param>
    protected void PlayMealAnimation(RgbaColour color1, RgbaColour color2, int animatorState, Action startAnimation)
    {
        tottle.head.SetFoodColors(color1, color2);
        duration = GetDuration(animatorState);
        tottle.CanLookAround = false;
        startAnimation();
    }
}
