namespace Mobbi.RescueAdventure;

/// <summary>Rocking animation of the progress bar while the fire engine drives.</summary>
sealed class BarRocking
{
    /// <summary>Maximum rotation of the progress bar, in degrees.</summary>
    const float MaxRotation = 5;

    /// <summary>Duration of half a rocking cycle, in seconds.</summary>
    const float HalfCycle = 2;

    /// <summary>Elapsed time of the rocking animation, in seconds.</summary>
    float time;

    /// <summary>Current rotation of the progress bar, in degrees.</summary>
    public float Tilt { get; private set; }

    /// <summary>Advances the rocking animation. Must be called once per frame while the bar is rocking.</summary>
    public void Continue()
    {
        time += Time.Delta;
        Tilt = MaxRotation * MathF.Sin(time / HalfCycle * MathF.PI);
    }

    /// <summary>Gradually returns the progress bar to horizontal. Must be called once per frame while the bar is not rocking.</summary>
    public void Settle()
    {
        time = 0;
        Tilt -= Math.Clamp(Tilt, -MaxRotation * Time.Delta, MaxRotation * Time.Delta);
    }
}
