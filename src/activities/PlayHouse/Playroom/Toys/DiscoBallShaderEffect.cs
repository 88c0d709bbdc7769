namespace Mobbi.PlayHouse;

/// <summary>Component for light spots that the disco ball casts on the room.</summary>
sealed class DiscoBallShaderEffect : CubeMapLight;
