namespace Mobbi.RescueAdventure;

/// <summary>Rocking animation of the progress bar while the fire engine is driving.</summary>
sealed class BarRocking
{
    /// <summary>Maximum rotation of the progress bar, in degrees.</summary>
    const float MaxRotation = 5;

    /// <summary>Duration of half a rocking cycle, in seconds.</summary>
    const float HalfCycle = 2;

    /// <summary>Time since the progress bar started to rock, in seconds.</summary>
    float time;

    /// <summary>Current rotation of the progress bar, in degrees.</summary>
    public float Tilt { get; private set; }

    /// <summary>Advances the rocking animation by one frame.</summary>
    public void Continue()
    {
        time += Time.Delta;
        Tilt = MaxRotation * MathF.Sin(time / HalfCycle * MathF.PI);
    }

    /// <summary>Rotates the progress bar back towards the horizontal. Called every frame while the bar is not rocking.</summary>
    public void Settle()
    {
        time = 0;
        Tilt -= Math.Clamp(Tilt, -MaxRotation * Time.Delta, MaxRotation * Time.Delta);
    }
}
