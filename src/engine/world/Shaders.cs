namespace GameEngine;

/// <summary>The sources of all shaders.</summary>
static class Shaders
{
    /// <summary>
    /// Light is computed once a corner and belongs to the whole face; a pixel only asks whether the sun reaches it. Colours
    /// are mixed as light is and brought back by a soft curve.
    /// </summary>
    public const string Solid = """
        layout(location = 0) in vec3 place;
        layout(location = 1) in vec4 color;
        layout(location = 2) in vec4 normal;
        uniform mat4 world, viewProjection, toShadow;
        uniform vec3 eye, toSun, sunLight, skyLight, earthLight, mist;
        uniform float mistReach, time;
        uniform vec4 tint;
        uniform float glow;
        flat out vec3 shade;
        flat out vec3 lit;
        out vec3 inShadowMap;

        vec3 tone(vec3 c) { return clamp((c * (2.43 * c + 0.03)) / (c * (2.43 * c + 0.59) + 0.14), 0.0, 1.0); }

        void main()
        {
            vec4 at = world * vec4(place, 1);
            float gust = normal.w * (0.6 + 0.4 * sin(time * 0.7 + at.x * 0.05));
            at.xz += gust * 0.32 * vec2(sin(time * 1.9 + at.x * 0.4 + at.z * 0.25), 0.6 * sin(time * 1.5 + at.z * 0.5));
            vec3 n = normalize(mat3(world) * normal.xyz);
            float sun = max(dot(n, toSun), 0.0);
            vec3 own = color.rgb * tint.rgb;
            vec3 base = pow(own, vec3(1.75));
            vec3 soft = mix(earthLight, skyLight, n.y * 0.5 + 0.5);
            float far = length(eye - at.xyz) * mistReach;
            float hidden = 1.0 - exp(-far * far);
            float self = max(glow, 1.0 - color.a);
            shade = mix(mix(tone(base * soft), own, self), mist, hidden);
            lit = mix(mix(tone(base * (soft + sunLight * sun)), own, self), mist, hidden);
            inShadowMap = (toShadow * at).xyz;
            gl_Position = viewProjection * at;
        }
        """;

    public const string SolidPixel = """
        flat in vec3 shade;
        flat in vec3 lit;
        in vec3 inShadowMap;
        uniform sampler2DShadow shadows;
        uniform float opacity;
        out vec4 pixel;
        void main() { pixel = vec4(mix(shade, lit, texture(shadows, inShadowMap)), opacity); }
        """;

    public const string Depth = """
        layout(location = 0) in vec3 place;
        uniform mat4 world, viewProjection;
        void main() { gl_Position = viewProjection * (world * vec4(place, 1)); }
        """;

    public const string DepthPixel = "void main() { }";
}
