namespace Toybox.Examples;

/// <summary>Makes a character wave when tapped, and at random intervals.</summary>
sealed class Greeter : Component, IPointerClick
{
    protected override void OnStarted() => CallEvery(GameRandom.Range(5f, 14f), Wave, first: GameRandom.Range(.2f, 8f));

    void IPointerClick.OnPointerClick(PointerEvent pointer) => Wave();

    void Wave() => this.Require<Animator>().SetTrigger("Wave");
}
