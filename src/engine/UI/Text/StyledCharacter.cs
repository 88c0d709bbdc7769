namespace Toybox;

/// <summary>Character with the properties of its text that determine its font.</summary>
/// <param name="CodePoint">Unicode code point.</param>
/// <param name="IsJapanese">Whether Chinese characters are displayed in their Japanese form.</param>
readonly record struct StyledCharacter(int CodePoint, bool IsBold, bool IsJapanese);
