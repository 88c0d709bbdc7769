using static Mobbi.TrainSetGo.Audio_TrainSetGo.SFX;

namespace Mobbi.TrainSetGo;

/// <summary>The sounds of the country that the train is in. They melt where the regions do, and never faster than an ear likes.</summary>
public sealed class RegionAmbience : Component
{
    const float FadeSeconds = 1.5f;

    static readonly string[] loops = [tsg_ambience_countryside_loop, tsg_ambience_beach_loop, tsg_ambience_scene01_loop,
        tsg_ambience_scene03_loop];

    readonly PlayingSound?[] playing = new PlayingSound?[loops.Length];
    readonly float[] volumes = new float[loops.Length];

    protected override void OnUpdate()
    {
        if (TrainController_TSG.Instance.OrNone() is not { } train) return;
        var (from, to, share) = Atlas.Around(train.Transform.Position.X);
        float step = Time.Delta / FadeSeconds;
        for (int i = 0; i < loops.Length; i++)
        {
            float wanted = (from.Ambience == loops[i] ? 1 - share : 0) + (to.Ambience == loops[i] ? share : 0);
            volumes[i] = Math.Clamp(wanted, volumes[i] - step, volumes[i] + step);
            if (volumes[i] > 0) (playing[i] ??= Sound.Play(loops[i], volume: 0))?.Volume = volumes[i];
            else Silence(i);
        }
    }

    protected override void OnDisabled()
    {
        for (int i = 0; i < loops.Length; i++) Silence(i);
    }

    void Silence(int loop)
    {
        playing[loop]?.Stop();
        playing[loop] = null;
    }
}
