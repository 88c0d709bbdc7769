namespace Mobbi.TrainSetGo;

/// <summary>The sounds of the country that the train is in. One melts into the next.</summary>
public sealed class RegionAmbience : Component
{
    const float FadeSeconds = 1.5f;

    string currentAmbience = "";

    protected override void OnUpdate()
    {
        if (TrainController_TSG.Instance.OrNull() is not { } train) return;
        string wanted = CountryMap.CountryOf((int)MathF.Floor(train.Transform.Position.X / Railway.StretchLength)).Ambience;
        if (wanted == currentAmbience) return;
        Sound.FadeOut(currentAmbience, FadeSeconds);
        Sound.Play(wanted)?.FadeIn(FadeSeconds);
        currentAmbience = wanted;
    }

    protected override void OnDisabled()
    {
        Sound.Stop(currentAmbience);
        currentAmbience = "";
    }
}
