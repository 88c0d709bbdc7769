namespace Mobbi.FoodFun;

/// <summary>
/// Animates the running mixer: spins the whisk and shakes the head according to the speed level. Call each method once per frame.
/// </summary>
sealed class MixerMotion(MixerController mixer)
{
    // Base rotation speed of the whisk, and its increase per speed level, in degrees per second.
    const int BaseSpeed = 300;
    const int SpeedPerLevel = 160;

    /// <summary>Speed level at which the whisk reaches its maximum spin speed.</summary>
    const int MaxLevel = 8;

    const float ShakeDegreesPerLevel = .25f;
    const float ShakeFrequency = 11;

    public void TurnWhisk()
    {
        int speed = BaseSpeed + SpeedPerLevel * Math.Min(mixer.MixerSpeed, MaxLevel);
        mixer.whisk.Rotate(y: speed * Time.Delta);
    }

    public void ShakeHead()
    {
        float maxAngle = ShakeDegreesPerLevel * Math.Min(mixer.MixerSpeed, MixerController.MaxEffectSpeed);
        mixer.SetHeadAngle(maxAngle * Curves.SineWave((float)Time.Now, ShakeFrequency));
    }
}
