namespace Mobbi.PlayHouse;

/// <summary>Light spots that the disco ball casts on the room.</summary>
sealed class DiscoBallShaderEffect : CubeMapLight;
