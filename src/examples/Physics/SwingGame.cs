namespace Toybox.Examples;

/// <summary>Lets a figure throw a ball against a swing again and again, and the rider laugh.</summary>
public sealed class SwingGame : Component
{
    public Thrower thrower = null!;
    public Animator rider = null!;

    protected override void OnStarted() => Run(Play());

    IEnumerator<Wait> Play()
    {
        while (true)
        {
            yield return Wait.Seconds(.8f);
            thrower.Throw(rider.Transform.Position);
            yield return Wait.Seconds(.7f);
            rider.SetTrigger("Laugh");
            yield return Wait.Seconds(2.5f);
            thrower.Fetch();
            yield return Wait.Seconds(4);
        }
    }
}
