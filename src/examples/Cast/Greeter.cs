namespace Toybox.Examples;

/// <summary>Waves when touched, and now and then by itself.</summary>
sealed class Greeter : Component, IPointerClick
{
    protected override void OnStarted() => CallEvery(Chance.Range(5f, 14f), Wave, first: Chance.Range(.2f, 8f));

    void IPointerClick.OnPointerClick(PointerEvent pointer) => Wave();

    void Wave() => this.Require<Animator>().SetTrigger("Wave");
}
