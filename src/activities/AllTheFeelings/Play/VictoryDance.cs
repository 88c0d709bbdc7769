namespace Mobbi.FeelingGood;

/// <summary>Celebration animation of the giant figure, which hops and leans from side to side less and less.</summary>
sealed class VictoryDance(CharacterBuilder_FG builder)
{
    const float Seconds = 3.6f;
    const float Height = .9f;
    const float LeanDegrees = 7;
    const int Hops = 6;

    readonly Vector3 restPosition = builder.Transform.LocalPosition;
    readonly Vector3 restAngles = builder.Transform.LocalEulerAngles;

    public void Start() => builder.Over(Seconds, Move, onComplete: StandStill);

    void Move(float progress)
    {
        float beat = MathF.Sin(progress * Hops * MathF.PI);
        float strength = 1 - progress * progress;
        builder.Transform.LocalPosition = restPosition.Add(y: Height * MathF.Abs(beat) * strength);
        builder.Transform.LocalEulerAngles = restAngles with { Z = LeanDegrees * beat * strength };
    }

    void StandStill()
    {
        builder.Transform.LocalPosition = restPosition;
        builder.Transform.LocalEulerAngles = restAngles;
    }
}
