namespace Toybox.Examples;

/// <summary>Component that makes a character wave when touched, and at random intervals.</summary>
sealed class Greeter : Component, IPointerClick
{
    protected override void OnStarted() => CallEvery(GameRandom.Range(5f, 14f), Wave, first: GameRandom.Range(.2f, 8f));

    void IPointerClick.OnPointerClick(PointerEvent pointer) => Wave();

    void Wave() => this.Require<Animator>().SetTrigger("Wave");
}
