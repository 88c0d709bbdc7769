namespace Toybox.Examples;

/// <summary>Sends all racers off at once, lets the one hop that has the finest finish, and fetches them home.</summary>
sealed class DuckRaceGame : Component
{
    const float Course = 15.6f, Seconds = 2.2f;

    public readonly List<(Transform Duck, Ease Ease)> racers = [];
    public Animator? starter;

    protected override void OnStarted() => Run(Race());

    IEnumerator<Wait> Race()
    {
        for (int round = 0; ; round++)
        {
            yield return Wait.Seconds(.6f);
            starter!.SetTrigger("Wave");
            Sound.Play("sfx_whistle", starter.Transform);
            yield return Wait.Seconds(.5f);
            foreach (var (duck, ease) in racers) duck.GlideTo(Seconds, x: duck.Position.X + Course).Eased(ease);
            yield return Wait.Seconds(Seconds + .2f);

            var winner = racers[round % racers.Count].Duck;
            starter.SetTrigger("Celebrate");
            Sound.Play("sfx_success", winner);
            yield return Wait.For(Glides.Row(winner)
                .Append(winner.JumpTo(winner.Position, 1.4f, .9f, count: 2))
                .Join(winner.SpinBy(new(0, 360, 0), .9f))
                .Append(winner.PunchScale(new(.25f), .5f)));

            // One after the other, like ducklings.
            for (int i = 0; i < racers.Count; i++) racers[i].Duck.GlideTo(1.1f, x: racers[i].Duck.Position.X - Course).After(.12f * i);
            yield return Wait.Seconds(1.1f + .12f * racers.Count);
        }
    }
}
