namespace Toybox;

/// <summary>Shaders for full-viewport camera effects; see <see cref="Camera.Overlay"/>.</summary>
public static class OverlayShaders
{
    /// <summary>
    /// Wipe transition: the next scene appears through a growing hole in a cloud. <c>_Amount</c> runs from -0.25 (closed) to 1 (fully
    /// open), <c>_Color</c> is the colour of the cloud.
    /// </summary>
    public static Shader Wipe { get; } = new("Wipe", """
        uniform vec4 _Color;
        uniform float _Amount;

        // Returns the height of a round puff at a position from -1 to 1 along its base.
        float puffHeight(float position)
        {
            const float puffDepth = .09;
            return sqrt(1. - position * position) * puffDepth;
        }

        vec4 paint(vec2 uv, vec4 colour)
        {
            // A full circle has 14 puffs.
            const float puffsPerRadian = 2.228;
            const float softness = .003;
            const float frontRowOffset = .07;
            const float closedAmount = .25;
            const float openRadius = 1.2;
            const float closedMargin = .03;
            vec2 offset = (uv - .5) * vec2(aspect, 1.);
            float angle = atan(offset.y, offset.x);
            float radius = length(offset) / (.5 * length(vec2(aspect, 1.)));
            // Round puffs along the edge of the opening, with a second row behind the first.
            float frontPuffs = puffHeight(fract(angle * puffsPerRadian) * 2. - 1.);
            float backPuffs = puffHeight(fract(angle * puffsPerRadian + .5) * 2. - 1.);
            float openness = (_Amount + closedAmount) / (1. + closedAmount);
            float backEdge = openness * openRadius - closedMargin;
            float frontEdge = backEdge + frontRowOffset;
            float back = smoothstep(backEdge - softness, backEdge + softness, radius + backPuffs);
            float front = smoothstep(frontEdge - softness, frontEdge + softness, radius + frontPuffs);
            vec3 puffColour = _Color.rgb == vec3(0) ? vec3(1., .98, .93) : _Color.rgb;
            return vec4(mix(puffColour * vec3(.80, .90, .97), puffColour, front), back);
        }
        """);

    /// <summary>
    /// Three splats on the camera lens, such as mud. Their greyscale textures <c>_Splat1</c> to <c>_Splat3</c> are tinted with
    /// <c>_Color</c> and shifted by <c>_Offset</c>. As <c>_Alpha</c> falls from 1 to 0, the splats run down the lens and fade out.
    /// </summary>
    public static Shader Splats { get; } = new("Splats", """
        uniform vec4 _Color;
        uniform vec4 _Offset;
        uniform float _Alpha;
        uniform sampler2D _Splat1;
        uniform sampler2D _Splat2;
        uniform sampler2D _Splat3;

        vec4 addSplat(vec4 below, sampler2D image, vec2 position, vec2 centre, float size)
        {
            // Each splat moves around its own centre, so that the splats never cover each other completely.
            const vec2 scatterRange = vec2(.26, .4);
            const float maxSag = .16;
            vec2 ownOffset = (fract(_Offset.xy + centre * 3.7) - .5) * scatterRange;
            float sag = (1. - _Alpha) * maxSag;
            centre += ownOffset - vec2(0, sag);
            vec2 imageUv = (position - centre) / size + .5;
            vec4 splat = texture(image, clamp(vec2(imageUv.x, 1. - imageUv.y), 0., 1.));
            return splat + below * (1. - splat.a);
        }

        vec4 paint(vec2 uv, vec4 colour)
        {
            vec2 position = (uv - .5) * vec2(aspect, 1.) / max(1., aspect / 2.);
            vec4 splats = addSplat(vec4(0), _Splat1, position, vec2(-.48, .08), .8);
            splats = addSplat(splats, _Splat2, position, vec2(.5, .14), .66);
            splats = addSplat(splats, _Splat3, position, vec2(.06, -.16), .5);
            return vec4(_Color.rgb * 2. * splats.rgb / max(splats.a, .001), splats.a * _Alpha);
        }
        """);
}
