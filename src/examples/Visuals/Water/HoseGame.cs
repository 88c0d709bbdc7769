using Mobbi;

namespace Toybox.Examples;

/// <summary>
/// Somebody with a hose. A tap turns the water on or off; a muddy friend gets clean in it, and dirty again when nobody looks.
/// </summary>
public sealed class HoseGame : AbstractTappable
{
    public WaterStream? jet;
    public Transform? nozzle;

    Renderer? coat;
    SceneObject? muddy;
    MobbiSuds? suds;
    float dirt = 1, sprayed;

    /// <param name="muddy">Who is washed.</param>
    public void Wash(SceneObject muddy, MobbiSuds suds) => (this.muddy, this.suds, coat) = (muddy, suds, muddy.Get<Renderer>()!);

    protected override void OnStarted()
    {
        jet!.OnStreamHit += _ => sprayed = .3f;
        coat!.Values.Set(Surface.DirtAmount, dirt);
        // The first wash begins by itself: it shows what there is to do.
        CallAfter(2, HandleTap);
    }

    protected override void HandleTap()
    {
        jet!.SetActive(!jet.IsActive);
        Object.Act("Laugh");
        Sound.Play(jet.IsActive ? "water_on" : "water_off", Transform);
    }

    protected override void OnLateUpdate()
    {
        jet!.UpdateStream(nozzle!);
        bool wasWet = sprayed > 0;
        sprayed -= Time.Delta;
        bool isWet = sprayed > 0;
        if (isWet && suds is { IsRunning: false }) suds.StartSuds(6, 1.4f);
        else if (!isWet && wasWet)
        {
            suds!.StopSuds(disposeSuds: false);
            muddy!.Act("Shake");
            Sound.Play("dog_bark", muddy!.Transform);
        }
        float before = dirt;
        dirt = Math.Clamp(dirt + (isWet ? -Time.Delta / 5 : Time.Delta / 25), 0, 1);
        if (dirt != before) coat!.Values.Set(Surface.DirtAmount, dirt);
    }
}
