namespace Mobbi;

/// <summary>Sounds that a scene knows by short names of its own.</summary>
public class AudioSourceAsset : Component
{
    /// <returns>Seconds that it lasts.</returns>
    public float Play(string audioId) => (float)(Sound.Play(audioId, Transform)?.Clip.Seconds ?? 0);
}
