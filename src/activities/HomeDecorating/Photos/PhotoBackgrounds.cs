namespace Mobbi.HomeDecorating;

/// <summary>SVG background scenery for the framed photos.</summary>
static class PhotoBackgrounds
{
    /// <summary>Returns the SVG elements of a background, drawn in a view box of 320 by 320 units.</summary>
    public static string GetSvg(PhotoBackground background) => background switch
    {
        PhotoBackground.Meadow => """
            <rect width='320' height='320' fill='#bfe6f5'/><circle cx='236' cy='92' r='24' fill='#fff0b0'/>
            <path d='M0 214 Q90 170 180 206 T320 196 V320 H0Z' fill='#9fd07e'/>
            <path d='M0 250 Q120 222 320 246 V320 H0Z' fill='#84bd68'/>
            """,
        PhotoBackground.Sea => """
            <rect width='320' height='320' fill='#d3f0f7'/>
            <path d='M60 108 q14 -24 36 -12 q18 -16 34 4 q18 2 14 18 H64Z' fill='#ffffff'/>
            <path d='M0 196 H320 V320 H0Z' fill='#5fb9d8'/>
            <path d='M0 236 q20 -14 40 0 t40 0 t40 0 t40 0 t40 0 t40 0 t40 0 t40 0 V320 H0Z' fill='#4aa3c6'/>
            """,
        PhotoBackground.Night => """
            <rect width='320' height='320' fill='#3a4590'/><g fill='#ffeaa0'><circle cx='84' cy='92' r='5'/>
            <circle cx='132' cy='70' r='4'/><circle cx='226' cy='84' r='6'/><circle cx='250' cy='150' r='4'/>
            <circle cx='74' cy='166' r='4'/><circle cx='190' cy='120' r='3'/></g>
            <path d='M0 240 Q160 206 320 240 V320 H0Z' fill='#57629f'/>
            """,
        PhotoBackground.Snow => """
            <rect width='320' height='320' fill='#a9cdea'/>
            <path d='M0 200 L80 120 L150 196 L226 132 L320 214 V320 H0Z' fill='#c9def0'/>
            <path d='M0 232 Q160 202 320 236 V320 H0Z' fill='#f7fbff'/>
            """,
        _ => """
            <rect width='320' height='320' fill='#ffe3b8'/><g stroke='#ffd79e' stroke-width='14'>
            <path d='M70 0 V320 M114 0 V320 M158 0 V320 M202 0 V320 M246 0 V320'/></g>
            <rect y='232' width='320' height='90' fill='#d99c66'/>
            """,
    };
}
