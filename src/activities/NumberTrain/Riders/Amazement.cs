namespace Mobbi.NumberTrain;

/// <summary>Reactions of an amazed rider: a gaze at the player, a surprised expression and a sound.</summary>
sealed class Amazement(TrainKid kid)
{
    /// <summary>Time that the rider looks at the target before reacting, in seconds.</summary>
    const float GazeSeconds = 1.5f;

    /// <summary>Time that the amazed rider looks towards the player, in seconds.</summary>
    const float LookAtPlayerSeconds = 3.5f;

    /// <summary>Duration of the surprised expression on the rider's face, in seconds.</summary>
    const float SurpriseSeconds = 2.5f;

    const float BlinkDelay = 1.5f;

    // Coroutine that makes the rider look amazed after a delay, or null.
    Coroutine? marvelling;

    /// <summary>Makes the rider look at a target, and look amazed after a moment.</summary>
    public void MarvelAt(Transform target)
    {
        kid.SetTemporaryObjectOfInterest(target, GazeSeconds, overrideCurrent: true);
        kid.After(ref marvelling, GazeSeconds, Marvel);
    }

    /// <summary>Makes the rider look towards the player with amazement.</summary>
    public void Marvel()
    {
        marvelling?.Stop();
        kid.SetTemporaryObjectOfInterest(Camera.GetCameraOf(kid).Transform, LookAtPlayerSeconds, overrideCurrent: true);
        kid.ExpressionChange(HumanExpression.Surprised, SurpriseSeconds);
        if (kid.IsVisible) kid.Say(kid.marvelClip);
        kid.After(BlinkDelay, kid.BlinkEyes);
    }
}
