namespace Toybox.Examples;

/// <summary>Walks in circles, as fast as its feet say.</summary>
sealed class Stroll : Component
{
    /// <summary>1 walks, 2.5 runs.</summary>
    public float pace = 1;

    protected override void OnStarted() => this.Require<Animator>().SetFloat("WalkSpeed", pace);

    protected override void OnUpdate()
    {
        Transform.Rotate(y: 40 * pace * Time.Delta);
        Transform.Position += Transform.Forward * (pace * Grid.WalkSpeed * Time.Delta);
    }
}
