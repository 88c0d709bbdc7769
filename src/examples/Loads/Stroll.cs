namespace Toybox.Examples;

/// <summary>Makes a figure walk in circles.</summary>
sealed class Stroll : Component
{
    /// <summary>Movement speed: 1 for walking, 2.5 for running.</summary>
    public float pace = 1;

    protected override void OnStarted() => this.Require<Animator>().SetFloat("WalkSpeed", pace);

    protected override void OnUpdate()
    {
        Transform.Rotate(y: 40 * pace * Time.Delta);
        Transform.Position += Transform.Forward * (pace * Grid.WalkSpeed * Time.Delta);
    }
}
