namespace Toybox.Examples;

/// <summary>Character on a gallery page, with its name.</summary>
/// <param name="Face">Facial expression, or null for the default.</param>
readonly record struct GalleryMember(string Name, Toy Toy, Face? Face = null);
