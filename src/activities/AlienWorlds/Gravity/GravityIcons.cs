namespace Mobbi.SpaceShuttle;

/// <summary>Icons for the world selection buttons. The face of each planet suggests its gravity.</summary>
static class GravityIcons
{
    public static readonly Texture Heavy = Draw("""
            <circle r="56" stroke="none" fill="#f39a2d"/>
            <path d="M-52 20Q-20 2 0 22T52 18A56 56 0 0 1-52 20Z" fill="#c9661f" stroke="none"/>
            <ellipse cx="-24" cy="-26" rx="15" ry="9" fill="#ffc163" stroke="none"/>
            <path d="M-30-6L-10 2M30-6L10 2" stroke-width="7"/>
            <circle cx="-18" cy="10" r="7" fill="#4a2410" stroke="none"/>
            <circle cx="18" cy="10" r="7" fill="#4a2410" stroke="none"/>
            <path d="M-14 30Q0 22 14 30" stroke-width="6"/>
            """, "#4a2410");

    public static readonly Texture Zero = Draw("""
            <circle r="56" stroke="none" fill="#231a66"/>
            <path d="M-30-26l4 9 9 4-9 4-4 9-4-9-9-4 9-4ZM30 16l4 9 9 4-9 4-4 9-4-9-9-4 9-4Z" fill="#ffe27a" stroke="none"/>
            <g transform="rotate(38)">
            <path d="M0-36Q18-18 18 4V18H-18V4Q-18-18 0-36Z" fill="#fff" stroke="none"/>
            <path d="M-18 4L-32 24H-18ZM18 4L32 24H18Z" fill="#ff6a4d" stroke="none"/>
            <circle cy="-4" r="9" fill="#5cc8f2" stroke="none"/>
            <path d="M-9 20Q0 44 9 20Z" fill="#ffd24a" stroke="none"/>
            </g>
            """, "#fff");

    public static readonly Texture Low = Draw("""
            <circle r="56" stroke="none" fill="#dfe5f4"/>
            <circle cx="-26" cy="-24" r="12" fill="#b9c3dd" stroke="none"/>
            <circle cx="30" cy="-30" r="7" fill="#b9c3dd" stroke="none"/>
            <circle cx="34" cy="28" r="10" fill="#b9c3dd" stroke="none"/>
            <path d="M-24 2Q-16-6-8 2M8 2Q16-6 24 2" stroke-width="6"/>
            <circle cy="22" r="8" fill="#59648a" stroke="none"/>
            """, "#59648a");

    public static readonly Texture Normal = Draw("""
            <circle r="56" stroke="none" fill="#41b6f0"/>
            <path d="M-50-24Q-20-54 4-46Q-4-24-24-20T-50-24ZM20-20Q46-30 54-8Q50 22 26 26Q10 8 20-20ZM-48 26Q-26 10-8 28Q-10 46-18 53Q-40 44-48 26Z" fill="#63c94f" stroke="none"/>
            <circle cx="-18" cy="-2" r="7" fill="#123a66" stroke="none"/>
            <circle cx="18" cy="-2" r="7" fill="#123a66" stroke="none"/>
            <path d="M-16 16Q0 34 16 16" stroke-width="7"/>
            """, "#123a66");

    static Texture Draw(string art, string ink) => Texture.FromSvg($"""
        <svg viewBox="-64 -64 128 128" fill="none" stroke="{ink}" stroke-linecap="round" stroke-linejoin="round"><circle r="62" fill="#fff" stroke="none"/>{art}</svg>
        """, width: 256, height: 256);
}
