namespace Toybox.Playthroughs;

/// <summary>Checks that no character trembles, that is, keeps turning to and fro. Throws an exception if one does.</summary>
sealed class TremblingCheck(TrialRun run)
{
    const int FramesBetweenSearches = 30;

    // Minimum rotation per frame that counts as a turn, in degrees.
    const float MinAngle = .7f;

    // Maximum number of frames between two changes of direction of a trembling character. Characters who look around take longer.
    const int MaxInterval = 10;

    // Number of consecutive changes of direction from which on a character trembles.
    const int MinChanges = 15;

    readonly Dictionary<Transform, Turning> turnings = [];

    /// <summary>Turns of a character: its last direction, the last turn, and the number of quick changes of direction.</summary>
    readonly record struct Turning(Vector3 Forward, float Angle = 0, long Frame = 0, int Changes = 0);

    /// <summary>Starts to check the characters. The check continues until the end of the test.</summary>
    public static void Start(TrialRun run)
    {
        var check = new TremblingCheck(run);
        run.Stepped += check.Update;
    }

    void Update()
    {
        if (Time.FrameCount % FramesBetweenSearches == 0) FindCharacters();
        foreach (var (character, turning) in turnings)
        {
            if (!character.IsAlive) continue;
            var forward = character.Forward;
            turnings[character] = Turn(turning with { Forward = forward }, GetAngle(turning.Forward, forward));
            if (turnings[character].Changes >= MinChanges) throw run.Failure($"\"{character.Name}\" trembles.");
        }
    }

    void FindCharacters()
    {
        var characters = CharacterOverlapCheck.FindCharacters(run).ConvertAll(static renderer => renderer.Transform);
        foreach (var character in turnings.Keys.Except(characters).ToList()) turnings.Remove(character);
        foreach (var character in characters) turnings.TryAdd(character, new(character.Forward));
    }

    static Turning Turn(Turning last, float angle)
    {
        if (MathF.Abs(angle) < MinAngle) return last;
        bool isChange = angle * last.Angle < 0;
        bool isQuick = Time.FrameCount - last.Frame <= MaxInterval;
        if (isChange) return last with { Angle = angle, Frame = Time.FrameCount, Changes = isQuick ? last.Changes + 1 : 0 };
        return last with { Angle = angle };
    }

    // Returns the angle between two directions on the ground, in degrees. Its sign is the direction of the turn.
    static float GetAngle(Vector3 from, Vector3 to) =>
        float.RadiansToDegrees(MathF.Atan2(from.Z * to.X - from.X * to.Z, from.X * to.X + from.Z * to.Z));
}
