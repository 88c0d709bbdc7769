namespace Toybox.Game;

/// <summary>Screen transition shader: a cloudy sky that opens from the centre of the screen.</summary>
static class CloudTransition
{
    public static readonly Shader Veil = new("Veil", """
        uniform float _Amount;

        vec4 paint(vec2 uv, vec4 colour)
        {
            vec2 offset = (uv - vec2(.5)) * vec2(aspect, 1.);
            float angle = atan(offset.y, offset.x), fromCentre = length(offset);
            float maxRadius = length(vec2(aspect, 1.)) * .5 + .12, radius = _Amount * maxRadius;
            // Draws round clouds along the edge of the opening, in two rows that move in opposite directions.
            float puffSize = clamp(radius * 2.5, 0., 1.);
            float outerPuffs = puffSize * .06 * abs(sin(angle * 6. + time * .5));
            float innerPuffs = puffSize * .05 * abs(cos(angle * 7. - time * .4));
            vec3 horizon = vec3(1., .95, .84), middle = vec3(.65, .87, .97), zenith = vec3(.36, .72, .93);
            vec3 sky = mix(horizon, mix(middle, zenith, smoothstep(.45, 1., uv.y)), smoothstep(.1, .5, uv.y));
            float skyWeight = smoothstep(-.004, .004, fromCentre - radius - outerPuffs - .07);
            float alpha = smoothstep(-.004, .004, fromCentre - radius + innerPuffs);
            vec3 cloud = mix(vec3(.86, .93, .98), vec3(1., .99, .96), smoothstep(0., .08, fromCentre - radius + innerPuffs));
            return vec4(mix(cloud, sky, skyWeight), alpha);
        }
        """);
}
