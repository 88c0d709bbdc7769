namespace Mobbi;

/// <summary>Idle animations of a character's head: blinking and ear flicks at random intervals.</summary>
sealed class HeadHabits(LookingCharacter character)
{
    /// <summary>Minimum time between two blinks of the character, in seconds.</summary>
    const float BlinkPause = 1;

    Coroutine? blinking;
    Coroutine? earFlicks;
    bool flicksEars;

    /// <summary>Starts the idle animations. Must be called again after the character's object was deactivated, which stops them.</summary>
    public void Start()
    {
        character.Restart(ref blinking, BlinkAtIntervals());
        if (flicksEars) FlickEars();
    }

    /// <summary>Makes the character flick its ears at random intervals, sometimes twice in succession.</summary>
    public void FlickEars()
    {
        flicksEars = true;
        character.Restart(ref earFlicks, FlickEarsAtIntervals());
    }

    /// <summary>Makes the character blink. Has no effect if the last blink was less than a second ago.</summary>
    public void BlinkAfterPause()
    {
        if (Time.Now - character.LastBlinkTime >= BlinkPause) character.BlinkEyes();
    }

    IEnumerator<Wait> BlinkAtIntervals()
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(2, 4f));
            BlinkAfterPause();
        }
    }

    IEnumerator<Wait> FlickEarsAtIntervals()
    {
        bool isSecond = false;
        while (true)
        {
            // The ears never flick three times in succession.
            isSecond = !isSecond && GameRandom.Range(0, 5) == 0;
            yield return Wait.Seconds(isSecond ? .2f : GameRandom.Range(4, 8f));
            character.EarFlick();
        }
    }
}
