namespace Mobbi.SummerAdventure;

/// <summary>State of a conga dancer that keeps cheering until the line moves on.</summary>
sealed class CongaAnimalCelebratingState : AbstractTottleState
{
    const float Pause = 2.3f;

    float time;

    protected override bool RequiresGround => true;

    protected override void HandleEnter()
    {
        tottle.CanLookAround = false;
        animator.Celebrate();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        time += deltaTime;
        if (time < Pause) return;
        time = 0;
        animator.Celebrate();
    }

    protected override void HandleExit() { }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(tottle.NewDraggingState());
}
