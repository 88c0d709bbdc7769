namespace Toybox.Examples;

/// <summary>Character in a <see cref="FamilyPhoto"/>, with its on-screen size in units.</summary>
/// <param name="Width">Width of the character as seen by the camera, including the gap to the next one.</param>
readonly record struct PhotoMember(string Name, Toy Toy, Face? Face, float Width, float Height);
