namespace Toybox;

/// <summary>Character with the text properties that determine its font.</summary>
/// <param name="CodePoint">Unicode code point.</param>
/// <param name="IsJapanese">Whether characters shared by Chinese and Japanese have their Japanese form.</param>
readonly record struct StyledCharacter(int CodePoint, bool IsBold, bool IsJapanese);
