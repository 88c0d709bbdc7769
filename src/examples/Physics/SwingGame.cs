namespace Toybox.Examples;

/// <summary>Makes a figure throw a ball at a swing again and again. The figure on the swing laughs at each hit.</summary>
public sealed class SwingGame : Component
{
    public Thrower thrower = null!;
    public Animator rider = null!;

    protected override void OnStarted() => RunCoroutine(Play());

    IEnumerator<Wait> Play()
    {
        while (true)
        {
            yield return Wait.Seconds(.8f);
            thrower.Throw(rider.Transform.Position);
            yield return Wait.Seconds(.7f);
            rider.SetTrigger("Laugh");
            yield return Wait.Seconds(2.5f);
            thrower.ReturnBall();
            yield return Wait.Seconds(4);
        }
    }
}
