namespace Mobbi.PlayHouse;

/// <summary>Song for the kitchen radio.</summary>
/// <param name="Bpm">Tempo, in beats per minute. The radio dances at this tempo.</param>
sealed record KitchenRadioSong(SoundClip Clip, float Bpm);
