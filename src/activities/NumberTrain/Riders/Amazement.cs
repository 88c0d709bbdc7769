namespace Mobbi.NumberTrain;

/// <summary>Makes a rider react with amazement: a look at the player, a surprised face and a sound.</summary>
sealed class Amazement(TrainKid kid)
{
    /// <summary>Time that the rider looks at a target before reacting, in seconds.</summary>
    const float GazeSeconds = 1.5f;

    /// <summary>Time that the amazed rider looks at the player, in seconds.</summary>
    const float LookAtPlayerSeconds = 3.5f;

    /// <summary>Duration of the surprised facial expression, in seconds.</summary>
    const float SurpriseSeconds = 2.5f;

    const float BlinkDelay = 1.5f;

    // Coroutine that makes the rider look amazed after a delay, or null.
    Coroutine? marvelling;

    /// <summary>Makes the rider look at a target, and then react with amazement.</summary>
    public void MarvelAt(Transform target)
    {
        kid.SetTemporaryObjectOfInterest(target, GazeSeconds, overrideCurrent: true);
        kid.After(ref marvelling, GazeSeconds, Marvel);
    }

    /// <summary>Makes the rider look at the player in amazement.</summary>
    public void Marvel()
    {
        marvelling?.Stop();
        kid.SetTemporaryObjectOfInterest(Camera.GetCameraOf(kid).Transform, LookAtPlayerSeconds, overrideCurrent: true);
        kid.ExpressionChange(HumanExpression.Surprised, SurpriseSeconds);
        if (kid.IsVisible) kid.Say(kid.marvelClip);
        kid.After(BlinkDelay, kid.BlinkEyes);
    }
}
