namespace Toybox.Game;

/// <summary>Lets a thing in the air rise and sink a little.</summary>
sealed class Hover : Component
{
    /// <summary>Units up and down.</summary>
    public float Amplitude { get; set; }

    /// <summary>Keeps neighbours out of step.</summary>
    public float Start { get; set; }

    Vector3 restPosition;

    protected override void OnStarted() => restPosition = Transform.LocalPosition;

    protected override void OnUpdate() =>
        Transform.LocalPosition = restPosition + new Vector3(0, Amplitude * MathF.Sin((float)(Time.Now % 1000) * .9f + Start), 0);
}
