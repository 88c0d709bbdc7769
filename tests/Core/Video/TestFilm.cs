using Quillmark.VideoPlayer;

namespace Toybox.Core.Tests;

/// <summary>Test film with a length of 20 seconds. Shows a ball that moves by one unit per second.</summary>
sealed class TestFilm : Film
{
    public const float Seconds = 20;

    public bool isBroken;
    SceneObject ball = null!;

    public override float Length => Seconds;

    protected override void Build()
    {
        if (isBroken) throw new InvalidOperationException("Torn");
        Add<Camera>();
        ball = Add("Ball");
    }

    protected override void Show(float time) => ball.Transform.LocalPosition = new(time, 0, 0);
}
