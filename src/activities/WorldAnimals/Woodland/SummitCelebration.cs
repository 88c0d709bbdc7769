namespace Mobbi.WorldAnimals;

/// <summary>Celebration of the climber at the top of the hill, with a camera close-up.</summary>
sealed class SummitCelebration(Climber climber, GenerationCounter behaviours)
{
    /// <summary>Coroutine in which the girl cheers and jumps. It ends early if she starts a new behaviour.</summary>
    public IEnumerator<Wait> Run()
    {
        var behaviour = behaviours.StartNew();
        climber.TurnToCamera();
        if (climber.IsThisScene())
            CameraEffects.Instance.AliveOrNull()?.ZoomFocus(climber.HeadTransform.Position, distance: 5, duration: 9);
        yield return Wait.For(Cheer());
        if (behaviour.IsCurrent) yield return JumpForJoy();
        if (behaviour.IsCurrent) yield return Wait.For(Cheer());
        climber.ResetCamera();
    }

    IEnumerator<Wait> Cheer()
    {
        climber.LookAtCamera(4);
        climber.animator.SetTrigger("Happy");
        climber.StopHelpRequest();
        climber.SetExpression(3.5f, HumanExpression.Excited);
        climber.Say(climber.happyClip);
        yield return Wait.Seconds(1.5f);
        yield return Wait.Seconds(1);
    }

    Wait JumpForJoy()
    {
        climber.LookAtCamera(4);
        climber.animator.SetTrigger("Jump");
        return Wait.Seconds(1);
    }
}
