uniform sampler2D picture;
varying vec2 point;
varying vec4 tint;

void main()
{
    vec4 color = texture2D(picture, point);
    gl_FragColor = vec4(vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114))), color.a) * tint;
}
