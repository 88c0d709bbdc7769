namespace Mobbi;

/// <summary>Textures of a <see cref="KiroPlasticMaterial"/>. Components with the same textures share one material.</summary>
public readonly record struct PlasticTextures(Texture? Decal, Texture? BumpMap, Texture? ShadowMap);
