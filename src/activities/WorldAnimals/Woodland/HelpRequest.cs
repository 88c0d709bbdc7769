namespace Mobbi.WorldAnimals;

/// <summary>
/// Behaviour of the climber asking the player for help on the first step of the hill. She looks sadly at the top and at the player, and
/// hops impatiently.
/// </summary>
sealed class HelpRequest(Climber climber, GenerationCounter behaviours)
{
    /// <summary>Index of the step where the girl asks for help.</summary>
    const int FirstStep = 1;

    /// <summary>Coroutine that repeats the request until the girl has left the first step.</summary>
    public IEnumerator<Wait> Run()
    {
        for (int round = 1; ; round++)
        {
            yield return Wait.Seconds(4);
            climber.SetExpression(12, HumanExpression.Sad);
            yield return Wait.Seconds(1.5f);
            climber.Say(climber.sadClip);
            LookAtTop();
            yield return Wait.Seconds(2);
            climber.LookAtCamera(2);
            yield return Wait.Seconds(2);
            if (round > 1 && !climber.IsInAir)
            {
                climber.animator.SetTrigger("Jump");
                yield return Wait.For(HopImpatiently());
            }
            LookAtTop();
            yield return Wait.Seconds(4);
            if (climber.CurrentStepIndex != FirstStep) yield break;
        }
    }

    void LookAtTop() => climber.SetTemporaryObjectOfInterest(climber.topPoint.Transform, timeOut: 2, overrideCurrent: true);

    IEnumerator<Wait> HopImpatiently()
    {
        var behaviour = behaviours.Current;
        var ground = climber.Transform.Position;
        var top = ground with { Y = climber.snapPegsOnStepsTrail[1].Transform.Position.Y - .3f };
        yield return Wait.Seconds(.5f);
        yield return Move(ground, top, seconds: .4f);
        yield return Move(top, ground, seconds: .2f);

        Wait Move(Vector3 from, Vector3 to, float seconds) => climber.Over(seconds,
            progress => climber.Transform.Position = Vector3.Lerp(from, to, progress), asLongAs: () => behaviour.IsCurrent);
    }
}
