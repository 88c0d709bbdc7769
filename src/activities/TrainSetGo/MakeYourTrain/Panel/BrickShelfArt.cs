namespace Mobbi.TrainSetGo;

/// <summary>Textures of the brick shelf and their sizes.</summary>
static class BrickShelfArt
{
    /// <summary>Size of a bay, in canvas units. A bay is the part of the brick shelf for one kind of brick.</summary>
    public static readonly Vector2 BaySize = new(182, 460);

    /// <summary>Size of the niche in a bay, in canvas units.</summary>
    public static readonly Vector2 NicheSize = new(162, 208);

    /// <summary>Texture of a bay. Extends far above the screen, so that its upper edge never shows.</summary>
    public static readonly Texture Bay = Texture.FromSvg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 182 460"><rect width="182" height="410" fill="#9a7cc6"/>
        <path d="M0 80H182M0 120H182M0 160H182M0 200H182M0 240H182M0 280H182M0 320H182M0 360H182" stroke="#8263b2" stroke-width="3"/>
        <path d="M23 0V400M114 0V400M68 40V400M159 40V400" stroke="#8263b2" stroke-width="3" stroke-dasharray="40 40"/>
        <path d="M10 410V254a81 62 0 0 1 162 0V410Z" fill="#6a4a98" stroke="#fffaee" stroke-width="14"/>
        <path d="M0 420v12a23 26 0 0 0 46 0v-12ZM91 420v12a23 26 0 0 0 46 0v-12Z" fill="#e0453a"/>
        <path d="M46 420v12a22 26 0 0 0 45 0v-12ZM137 420v12a22 26 0 0 0 45 0v-12Z" fill="#fffaee"/>
        <rect y="422" width="182" height="10" fill="#25305c" opacity=".2"/><rect y="400" width="182" height="26" fill="#e3a814"/>
        <rect y="400" width="182" height="20" fill="#ffd22e"/><rect y="404" width="182" height="4" fill="#fff0a0"/></svg>
        """, width: 182, height: 460);

    /// <summary>Texture of a niche, in white for tinting.</summary>
    public static readonly Texture Niche = Texture.FromSvg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 162 208"><path d="M0 208 V62 A81 62 0 0 1 162 62 V208 Z" fill="#d5d2dc"/>
        <path d="M7 208 V72 A74 58 0 0 1 155 72 V208 Z" fill="#fff"/><path d="M0 208 L7 182 H155 L162 208 Z" fill="#e8e2dc"/></svg>
        """, width: 243, height: 312);
}
