using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Wobble animation that draws an idle player's attention to tappable icons.</summary>
sealed class IconWobble(Component owner)
{
    const float Seconds = .95f;
    const float MaxTilt = 45;

    /// <summary>Angular frequency of the wobble, in radians per unit of the phase.</summary>
    const float Frequency = 2;

    Coroutine? animation;

    /// <summary>Rocks the icons from side to side, with decreasing amplitude.</summary>
    public void Start(Component[] icons)
    {
        float phase = 0;
        owner.Over(ref animation, Seconds, TiltIcons);

        void TiltIcons(float progress)
        {
            for (int i = 0; i < icons.Length; i++)
            {
                // Neighbouring icons swing in opposite directions.
                float direction = i % 2 == 0 ? 1 : -1;
                float tilt = (1 - progress) * MathF.Sin(Frequency * phase) * MaxTilt;
                icons[i].SetTilt(direction * tilt);
                // The phase advances with each icon, so that the icons swing faster the more there are.
                phase += Time.Delta;
            }
        }
    }

    /// <summary>Stops the wobble. The icons keep their current tilt.</summary>
    public void Stop() => animation?.Stop();
}
