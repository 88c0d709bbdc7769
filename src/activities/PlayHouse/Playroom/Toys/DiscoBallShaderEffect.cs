namespace Mobbi.PlayHouse;

/// <summary>The spots that the disco ball throws on the room.</summary>
sealed class DiscoBallShaderEffect : CubeMapLight;
