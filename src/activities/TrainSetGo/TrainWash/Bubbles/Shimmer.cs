namespace Mobbi.TrainSetGo;

/// <summary>The film of a bubble: it is blown up, sways on the air, and colours wander over it.</summary>
public sealed class Shimmer : Component
{
    const float BlowSeconds = .3f;

    SpriteRenderer film = null!;
    float age, phase;

    protected override void OnCreated() => film = this.The<SpriteRenderer>();

    protected override void OnEnabled()
    {
        (age, phase) = (0, Chance.Between(0, MathF.Tau));
        Transform.LocalScale = Vector3.Zero;
    }

    protected override void OnUpdate()
    {
        age += Time.Delta;
        float beat = age * 1.7f + phase;
        Transform.LocalScale = new(Ease.OutBack.At(MathF.Min(age / BlowSeconds, 1)));
        Transform.LocalPosition = new Vector3(MathF.Cos(beat * .7f), MathF.Sin(beat), 0) * .16f;
        film.Colour = new(Wave(beat), Wave(beat + 2.1f), .94f + .06f * MathF.Sin(beat + 4.2f));

        static float Wave(float beat) => .9f + .1f * MathF.Sin(beat);
    }
}
