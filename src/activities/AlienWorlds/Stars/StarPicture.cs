namespace Mobbi.SpaceShuttle;

/// <summary>
/// Design of a constellation that can be drawn in a single stroke. Positions are in pixels of a picture of 600 by 340, with y pointing
/// down.
/// </summary>
/// <param name="Stars">Positions of the stars, in the order of the stroke. If the stroke passes a star twice, its position is included
/// twice.</param>
/// <param name="Art">SVG elements of the picture that appears when the constellation is finished.</param>
sealed record StarPicture(string Name, Colour Colour, (int X, int Y)[] Stars, string Art)
{
    public const int Width = 600;
    public const int Height = 340;

    public static readonly StarPicture[] All =
    [
        new("Fish", new(0x5FE0E8), [(70, 175), (235, 65), (405, 170), (535, 70), (535, 275), (405, 170), (235, 285), (70, 175)], """
            <path d="M70 175Q150 60 250 62T405 170Q470 80 535 70Q505 170 535 275Q465 260 405 170Q340 285 240 286T70 175Z" fill="#37bfd6" stroke="#b9fbff" stroke-width="7"/>
            <path d="M235 95Q290 175 235 255M300 110Q345 172 300 235" fill="none" stroke="#8ff0f4" stroke-width="10"/>
            <circle cx="155" cy="152" r="23" fill="#fff"/>
            <circle cx="150" cy="155" r="12" fill="#1a2455"/>
            <path d="M106 185Q126 203 152 195" fill="none" stroke="#1a2455" stroke-width="7"/>
            """),
        new("Rocket", new(0xFF8A6A), [(300, 20), (385, 125), (470, 300), (300, 245), (130, 300), (215, 125), (300, 20)], """
            <path d="M385 150L470 300L360 262ZM215 150L130 300L240 262Z" fill="#ff6a4d" stroke="#ffd1c2" stroke-width="7"/>
            <path d="M300 20Q385 90 385 150Q385 220 355 264H245Q215 220 215 150Q215 90 300 20Z" fill="#fff3ea" stroke="#ffd1c2" stroke-width="7"/>
            <circle cx="300" cy="142" r="44" fill="#5cc8f2" stroke="#ff6a4d" stroke-width="11"/>
            <path d="M262 276Q300 350 338 276Z" fill="#ffd24a"/>
            <circle cx="286" cy="138" r="6" fill="#1a2455"/>
            <circle cx="314" cy="138" r="6" fill="#1a2455"/>
            <path d="M284 154Q300 168 316 154" fill="none" stroke="#1a2455" stroke-width="5"/>
            """),
        new("Cat", new(0xFFC24A), [(140, 30), (300, 95), (460, 30), (490, 205), (300, 315), (110, 205), (140, 30)], """
            <path d="M140 30Q230 50 300 92Q370 50 460 30Q505 120 490 205Q440 315 300 315T110 205Q95 120 140 30Z" fill="#ffb43a" stroke="#ffe9b8" stroke-width="7"/>
            <path d="M155 58L215 92L150 130ZM445 58L385 92L450 130Z" fill="#ff8f7a"/>
            <circle cx="225" cy="180" r="20" fill="#1a2455"/>
            <circle cx="375" cy="180" r="20" fill="#1a2455"/>
            <circle cx="231" cy="173" r="7" fill="#fff"/>
            <circle cx="381" cy="173" r="7" fill="#fff"/>
            <path d="M285 215H315L300 232ZM300 232Q280 262 250 246M300 232Q320 262 350 246M70 200L165 216M72 250L168 240M530 200L435 216M528 250L432 240" fill="#ff6f7d" stroke="#7a3a1e" stroke-width="6"/>
            """),
        new("Boat", new(0x8EE26B), [(90, 215), (195, 310), (405, 310), (510, 215), (300, 25), (90, 215)], """
            <path d="M300 25Q210 110 120 205H288ZM314 50Q380 120 480 205H314Z" fill="#fff6e0" stroke="#d9ffc9" stroke-width="7"/>
            <path d="M300 25V215" stroke="#b07a4a" stroke-width="12"/>
            <path d="M90 215H510Q480 310 405 310H195Q120 310 90 215Z" fill="#5cc04a" stroke="#d9ffc9" stroke-width="7"/>
            <circle cx="215" cy="258" r="15" fill="#fff"/>
            <circle cx="300" cy="258" r="15" fill="#fff"/>
            <circle cx="385" cy="258" r="15" fill="#fff"/>
            <path d="M30 325Q80 300 130 325T230 325T330 325T430 325T530 325" fill="none" stroke="#7fd8ff" stroke-width="10"/>
            """),
        new("Butterfly", new(0xFF8AD0), [(300, 165), (470, 35), (510, 285), (300, 165), (90, 285), (130, 35), (300, 165)], """
            <path d="M300 165Q380 20 470 35Q545 90 440 165Q560 215 510 285Q400 330 300 165ZM300 165Q220 20 130 35Q55 90 160 165Q40 215 90 285Q200 330 300 165Z" fill="#ff74c4" stroke="#ffe0f3" stroke-width="7"/>
            <circle cx="440" cy="95" r="28" fill="#ffd24a"/>
            <circle cx="160" cy="95" r="28" fill="#ffd24a"/>
            <circle cx="450" cy="240" r="20" fill="#8af0ff"/>
            <circle cx="150" cy="240" r="20" fill="#8af0ff"/>
            <path d="M300 95V265" stroke="#5a3fa8" stroke-width="30"/>
            <path d="M296 90Q280 40 250 30M304 90Q320 40 350 30" fill="none" stroke="#5a3fa8" stroke-width="7"/>
            <circle cx="292" cy="100" r="5" fill="#fff"/>
            <circle cx="308" cy="100" r="5" fill="#fff"/>
            """),
        new("Dinosaur", new(0xA88BFF), [(136, 62), (190, 150), (330, 85), (450, 180), (560, 295), (425, 300), (215, 300), (190, 150)], """
            <path d="M70 38Q130 20 150 70Q160 130 215 128Q270 80 335 84Q420 95 462 180Q500 260 565 296Q490 312 440 276V312H385V262Q310 285 245 262V312H190V240Q140 180 112 100Q50 110 44 76Q48 46 70 38Z" fill="#8f6cf0" stroke="#e4dbff" stroke-width="7"/>
            <path d="M235 104L262 60L290 90ZM310 82L345 40L368 90ZM395 110L436 82L438 140Z" fill="#ffd24a"/>
            <circle cx="92" cy="62" r="11" fill="#fff"/>
            <circle cx="90" cy="64" r="6" fill="#1a2455"/>
            <path d="M54 86Q74 96 96 88" fill="none" stroke="#1a2455" stroke-width="5"/>
            <circle cx="300" cy="170" r="17" fill="#b49bff"/>
            <circle cx="365" cy="190" r="13" fill="#b49bff"/>
            <circle cx="255" cy="205" r="12" fill="#b49bff"/>
            """),
    ];

    /// <summary>
    /// Renders the picture of the finished constellation. It is slightly transparent, so that the stars remain visible behind it.
    /// </summary>
    public Texture Render() => Texture.FromSvg($"""
        <svg viewBox="0 0 {Width} {Height}" stroke-linecap="round" stroke-linejoin="round"><g opacity=".82">{Art}</g></svg>
        """, 2 * Width, 2 * Height);
}
