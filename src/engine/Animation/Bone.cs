namespace Toybox;

/// <summary>Where a joint sits on its parent, how it is turned there at rest, and how large its own parts are drawn.</summary>
public readonly record struct Bone(Joint Joint, Joint Parent, Vector3 Pivot, Quaternion Rest, Vector3 Scale);
