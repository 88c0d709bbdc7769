namespace Toybox.Examples;

/// <summary>Plays tunes; a tap puts on the next one. Its record turns in time.</summary>
public sealed class MusicBox : Component, IPointerClick
{
    public string[] tunes = ["farm"];

    public Transform? record;

    /// <summary>One for each part of a tune.</summary>
    public List<BandPlayer> band = [];

    PlayingSound? now;
    Score? score;
    int at;

    /// <summary>Beats since the tune began.</summary>
    public double Beat => now is null || score is null ? 0 : now.Position * score.Tempo / 60;

    public string Tune => tunes[at];

    protected override void OnStarted() => Play();

    public void OnPointerClick(PointerEvent finger)
    {
        at = (at + 1) % tunes.Length;
        Sound.Play("record_scratch_short", Transform);
        Transform.PunchScale(new(.06f, -.06f, .06f), .5f);
        Play();
    }

    /// <summary>Lets each player be heard who is awake.</summary>
    public void Arrange()
    {
        for (int i = 0; i < band.Count && i < score!.Parts.Count; i++) now?.Turn(score.Parts[i].Name, band[i].IsAwake ? 1 : 0);
    }

    protected override void OnUpdate() => record!.Turn(z: -140 * Time.Delta);

    void Play()
    {
        now?.FadeOut(.3f);
        score = Jukebox.Score(Tune);
        now = Sound.Play($"mus_{Tune}_loop");
        Arrange();
    }
}
