namespace Mobbi.PlayHouse;

/// <summary>Song of the kitchen radio.</summary>
/// <param name="Bpm">Beats per minute, at which the radio dances.</param>
sealed record KitchenRadioSong(SoundClip Clip, float Bpm);
