using Toybox.Toys.Effects;

namespace Mobbi.UnderTheSea;

/// <summary>Textures of the photo scene.</summary>
static class PhotoPictures
{
    public static Texture Sky => field ??= SeaSceneExtensions.CreateTexture(width: 1536, height: 288, """
        <linearGradient id='s' x1='0' y1='0' x2='0' y2='1'>
          <stop offset='0' stop-color='#58b4f0'/>
          <stop offset='1' stop-color='#e4f8fa'/>
        </linearGradient>
        <rect width='1536' height='288' fill='url(#s)'/>
        <path id='islands' d='M880 270 q60 -62 130 0Z M300 270 q70 -50 170 0Z' fill='#8ad0a8'/>
        """);

    /// <summary>Background texture for the animal photos: water above a sandy sea floor, with seaweed and bubbles.</summary>
    public static Texture SeaBed => field ??= PhotoSetup.CreateBackground("""
        <linearGradient id='w' x1='0' y1='0' x2='0' y2='1'>
          <stop offset='0' stop-color='#60d0f0'/>
          <stop offset='1' stop-color='#1c68c8'/>
        </linearGradient>
        <rect id='water' width='512' height='340' fill='url(#w)'/>
        <path id='sand' d='M0 304 Q128 268 256 304 T512 292 V340 H0Z' fill='#f0d8a0'/>
        <path id='seaweed' d='M38 318 q-22 -48 0 -85 t0 -73 M472 314 q22 -36 0 -67 t0 -55' fill='none' stroke='#48c088' stroke-width='14'
            stroke-linecap='round'/>
        <g id='bubbles' fill='#fff' opacity='.5'>
          <circle cx='436' cy='72' r='15'/>
          <circle cx='464' cy='38' r='9'/>
        </g>
        """);
}
