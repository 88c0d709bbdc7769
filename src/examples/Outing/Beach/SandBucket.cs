namespace Toybox.Examples;

/// <summary>Each tap turns out one more tower, until the castle stands. The next tap begins anew.</summary>
public sealed class SandBucket : Friend
{
    const float Hop = .45f;

    public List<Friend> towers = [];

    Vector3 home;
    int standing;
    bool isBusy;

    public event Action? Finished;

    public SandBucket() => (call, callSound) = ("Wobble", "bucket_tap");

    protected override void OnStarted()
    {
        home = Transform.Position;
        foreach (var tower in towers)
        {
            (tower.move, tower.sound, tower.Object.IsActive) = ("Wobble", "sand_thud", false);
        }
    }

    protected override void HandleTap()
    {
        if (isBusy) return;
        if (standing == towers.Count) Run(WashAway());
        else Run(TurnOut(towers[standing++]));
    }

    IEnumerator<Wait> TurnOut(Friend tower)
    {
        isBusy = true;
        var place = tower.Transform.Position;
        Sound.Play("bucket_tap", Transform);
        Transform.TurnTo(new Vector3(180, 0, 0), Hop);
        Transform.JumpTo(place + new Vector3(0, 2.6f, 0), 1.5f, Hop);
        yield return Wait.Seconds(Hop);
        tower.Object.IsActive = true;
        Sound.Play("sand_thud", tower.Transform);
        tower.Transform.LocalScale = new(1, .1f, 1);
        tower.Transform.ScaleTo(1, .5f).Eased(Ease.OutBack);
        Transform.TurnTo(new Vector3(0, 15, 0), Hop);
        Transform.JumpTo(home, 1.5f, Hop);
        yield return Wait.Seconds(Hop);
        isBusy = false;
        if (standing == towers.Count) Finished?.Invoke();
    }

    IEnumerator<Wait> WashAway()
    {
        (isBusy, standing) = (true, 0);
        Sound.Play("wave_splash", Transform);
        foreach (var tower in towers)
        {
            this.Burst(Spray.Splash, tower.Transform.Position, 1.6f);
            tower.Transform.ScaleTo(new Vector3(1.3f, .02f, 1.3f), .5f).Eased(Ease.InQuad).WhenDone(() => tower.Object.IsActive = false);
            yield return Wait.Seconds(.15f);
        }
        yield return Wait.Seconds(.6f);
        isBusy = false;
    }
}
