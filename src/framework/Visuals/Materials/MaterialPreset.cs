namespace Mobbi;

/// <summary>Material presets for plastic and rubber parts. Each sets the gloss and, for faces, the visible part of the decal.</summary>
public enum MaterialPreset
{
    None,
    ShinyPlasticRound,
    ShinyPlasticBoxy,
    SatinRubber,
    TottleFace,
    TottleHands,
    TottleTorso,
    TottleHair,
    TottleArms,
    TottleLegs,
    TottleHips,
}
