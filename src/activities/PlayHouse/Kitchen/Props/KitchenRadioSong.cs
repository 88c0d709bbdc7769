namespace Mobbi.PlayHouse;

/// <param name="Bpm">Beats a minute, to which the radio dances.</param>
sealed record KitchenRadioSong(SoundClip Clip, float Bpm);
