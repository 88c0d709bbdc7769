namespace Mobbi.FoodFun;

/// <summary>Movements of the running mixer, which depend on its speed. Each method is called once per frame.</summary>
sealed class MixerMotion(MixerController mixer)
{
    // Rotation speeds of the whisk, in degrees per second.
    const int BaseSpeed = 300;
    const int SpeedPerLevel = 160;

    /// <summary>Speed level beyond which the whisk no longer becomes faster.</summary>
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
