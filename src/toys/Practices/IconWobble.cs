using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Animation that draws an idle player's attention to icons that can be tapped.</summary>
sealed class IconWobble(Component owner)
{
    const float MaxTilt = 45;
    const float Frequency = 2;

    Coroutine? animation;

    /// <summary>Tilts the icons from side to side, with decreasing amplitude.</summary>
    public void Start(Component[] icons)
    {
        float clock = 0;
        owner.Over(ref animation, seconds: .95f, TiltIcons);

        void TiltIcons(float progress)
        {
            for (int i = 0; i < icons.Length; i++)
            {
                // Neighbouring icons swing in opposite directions.
                float frequency = i % 2 == 0 ? Frequency : -Frequency;
                icons[i].SetTilt((1 - progress) * MathF.Sin(frequency * clock) * MaxTilt);
                // The clock advances with each icon, so that the icons swing faster the more there are.
                clock += Time.Delta;
            }
        }
    }

    /// <summary>Stops the animation. The icons keep their current tilt.</summary>
    public void Stop() => animation?.Stop();
}
