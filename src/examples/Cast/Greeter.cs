namespace Toybox.Examples;

/// <summary>Waves when touched, and now and then by itself.</summary>
sealed class Greeter : Component, IPointerClick
{
    protected override void OnStarted() => CallEvery(Chance.Between(5f, 14f), Wave, first: Chance.Between(.2f, 8f));

    void IPointerClick.OnPointerClick(PointerEvent pointer) => Wave();

    void Wave() => this.Require<Animator>().SetTrigger("Wave");
}
