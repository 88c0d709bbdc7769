namespace Mobbi;

/// <summary>Idle animations of a character's head: blinks and ear flicks at random intervals.</summary>
sealed class IdleHeadAnimations(LookingCharacter character)
{
    /// <summary>Minimum time between two blinks, in seconds.</summary>
    const float MinBlinkInterval = 1;

    static readonly FloatRange blinkIntervals = (2, 4);

    static readonly FloatRange earFlickIntervals = (4, 8);

    Coroutine? blinking;
    Coroutine? earFlicks;
    bool flicksEars;

    /// <summary>Starts the idle animations. Must be called again whenever the character's object has been reactivated.</summary>
    public void Start()
    {
        character.Restart(ref blinking, BlinkAtIntervals());
        if (flicksEars) StartEarFlicks();
    }

    /// <summary>Makes the character flick its ears at random intervals, sometimes twice in a row.</summary>
    public void StartEarFlicks()
    {
        flicksEars = true;
        character.Restart(ref earFlicks, FlickEarsAtIntervals());
    }

    /// <summary>Makes the character blink, unless its last blink was less than a second ago.</summary>
    public void BlinkIfDue()
    {
        if (Time.Now - character.LastBlinkTime >= MinBlinkInterval) character.BlinkEyes();
    }

    IEnumerator<Wait> BlinkAtIntervals()
    {
        while (true)
        {
            yield return Wait.Seconds(blinkIntervals.PickRandom());
            BlinkIfDue();
        }
    }

    IEnumerator<Wait> FlickEarsAtIntervals()
    {
        const int FlicksPerDoubleFlick = 5;
        const float DoubleFlickInterval = .2f;
        bool isSecond = false;
        while (true)
        {
            // The ears never flick three times in succession.
            isSecond = !isSecond && GameRandom.Range(0, FlicksPerDoubleFlick) == 0;
            yield return Wait.Seconds(isSecond ? DoubleFlickInterval : earFlickIntervals.PickRandom());
            character.EarFlick();
        }
    }
}
