namespace Toybox.Examples;

/// <summary>Component that makes a figure throw a ball at a swing repeatedly. The figure on the swing laughs when it is hit.</summary>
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
