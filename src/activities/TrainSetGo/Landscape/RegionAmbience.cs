namespace Mobbi.TrainSetGo;

/// <summary>The sounds of the country that the train is in. One melts into the next.</summary>
public sealed class RegionAmbience : Component
{
    const float FadeSeconds = 1.5f;

    string heard = "";

    protected override void OnUpdate()
    {
        if (TrainController_TSG.Instance.OrNull() is not { } train) return;
        string wanted = Atlas.CountryOf((int)MathF.Floor(train.Transform.Position.X / Railway.Stretch)).Ambience;
        if (wanted == heard) return;
        Sound.FadeOut(heard, FadeSeconds);
        Sound.Play(wanted)?.FadeIn(FadeSeconds);
        heard = wanted;
    }

    protected override void OnDisabled()
    {
        Sound.Stop(heard);
        heard = "";
    }
}
