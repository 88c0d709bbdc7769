namespace Mobbi.TrainSetGo;

/// <summary>Plays the ambience of the region around the train, with a cross-fade when the region changes.</summary>
public sealed class RegionAmbience : Component
{
    const float FadeSeconds = 1.5f;

    string currentAmbience = "";

    protected override void OnUpdate()
    {
        if (TrainController_TSG.Instance.AliveOrNull() is not { } train) return;
        int section = (int)MathF.Floor(train.Transform.Position.X / Railway.SectionLength);
        string ambience = RegionMap.GetRegion(section).Ambience;
        if (ambience == currentAmbience) return;
        Sound.FadeOut(currentAmbience, FadeSeconds);
        Sound.Play(ambience)?.FadeIn(FadeSeconds);
        currentAmbience = ambience;
    }

    protected override void OnDisabled()
    {
        Sound.Stop(currentAmbience);
        currentAmbience = "";
    }
}
