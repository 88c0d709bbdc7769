namespace Mobbi.FireRescue;

/// <summary>
/// Descent of the rescuer and the rescued volunteer from the training tower. Both take the slide, then walk back to their starting points.
/// </summary>
sealed class SlideDescent(RT_SceneController controller)
{
    // Delay between the volunteer and the rescuer, in seconds.
    const float FollowDelay = 1.25f;

    const float StoppingDistance = .1f;

    RT_Rescuer Rescuer => controller.Rescuer;

    RT_Tottle Volunteer => controller.Volunteer;

    /// <summary>Coroutine that makes both figures slide down and walk away. Ends when the rescuer reaches his destination.</summary>
    /// <param name="onRescued">Called when the volunteer reaches the bottom of the slide.</param>
    /// <param name="leavesScene">If true, the rescuer leaves the yard. Otherwise, he walks to the start of the next level.</param>
    public IEnumerator<Wait> Run(Action onRescued, bool leavesScene)
    {
        while (!TryMakeVolunteerReady()) yield return Wait.NextFrame;
        Volunteer.GoDownSlide(controller.slide, task => WalkVolunteerOff(task, onRescued));
        yield return Wait.Seconds(FollowDelay);
        Rescuer.TrySetState(new IdleState());
        var ride = Rescuer.GoDownSlide(controller.slide, task => WalkRescuerBack(task, leavesScene));
        yield return Wait.Until(() => !ride.IsRunning);
    }

    // Makes the volunteer idle. Returns false if the volunteer has not got up yet, or is about to receive a pizza.
    bool TryMakeVolunteerReady()
    {
        if (Volunteer.IsAttached) return false;
        bool isReceivingPizza = !Volunteer.PizzaPoint!.IsAvailable;
        return !isReceivingPizza && Volunteer.TrySetState(new IdleState());
    }

    IEnumerator<Wait> WalkVolunteerOff(FigureTask task, Action onRescued)
    {
        onRescued();
        // The first waypoint is the end of the slide, where the volunteer already is.
        var remainingSteps = controller.slideStepsVolunteer.Skip(1);
        foreach (var step in remainingSteps)
        {
            yield return task.SeekAttachPoint(step, StoppingDistance);
            Volunteer.Detach();
        }
        Volunteer.AttachToPoint(controller.volunteerPoint);
        Volunteer.IsTouchable = true;
    }

    IEnumerator<Wait> WalkRescuerBack(FigureTask task, bool leavesScene)
    {
        var frontOfTower = controller.slideStepsRescuer[^1];
        yield return task.SeekAttachPoint(frontOfTower, StoppingDistance);
        Rescuer.Detach();
        var destination = leavesScene ? controller.startPoint : controller.Level.start;
        yield return task.SeekAttachPoint(destination, StoppingDistance);
    }
}
