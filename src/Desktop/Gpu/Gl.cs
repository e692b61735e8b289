using System.Runtime.InteropServices;

namespace Desktop.Gpu;

/// <summary>The few calls of OpenGL that the window library does not pass on. They can be used once the window is open.</summary>
static unsafe partial class Gl
{
    public const uint FlatTexture = 0x0DE1, EightBitColors = 0x8058, Depths = 0x81A6;
    public const uint ColorAttachment = 0x8CE0, DepthAttachment = 0x8D00;
    const uint Framebuffer = 0x8D40, ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9, Renderbuffer = 0x8D41;
    const uint ColorBit = 0x4000, RendererName = 0x1F01;
    const uint RedFirst = 0x1908, BlueFirst = 0x80E1, Bytes = 0x1401;
    const uint Magnifying = 0x2800, Shrinking = 0x2801, CompareMode = 0x884C, Anisotropy = 0x84FE;
    const int Nearest = 0x2600, Linear = 0x2601, LinearInNearestLevel = 0x2701, CompareToTexture = 0x884E;

    // These are needed in every frame. The others are looked up when they are called.
    static readonly nint bindSampler = Find("glBindSampler"), bindFramebuffer = Find("glBindFramebuffer");
    static readonly nint blitFramebuffer = Find("glBlitFramebuffer"), writeTexture = Find("glTexSubImage2D");
    static readonly nint readTexture = Find("glGetTexImage");

    public static string CardName => Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)Find("glGetString"))(RendererName)) ?? "";

    public static void ForgetSampler(uint unit) => ((delegate* unmanaged<uint, uint, void>)bindSampler)(unit, 0);

    /// <summary>Makes a texture of depths answer "is this nearer?", blended between its four nearest texels.</summary>
    public static void CompareDepths(uint texture)
    {
        Set(texture, Magnifying, Linear);
        Set(texture, Shrinking, Linear);
        Set(texture, CompareMode, CompareToTexture);
    }

    /// <summary>Reads one level of a texture's smaller copies instead of blending two: half the work.</summary>
    public static void FilterCheaply(uint texture) => Set(texture, Shrinking, LinearInNearestLevel);

    /// <summary>Keeps a texture sharp where it is seen at a flat angle. A driver that cannot do it ignores the call.</summary>
    public static void FilterFinely(uint texture) => Set(texture, Anisotropy, 8);

    static void Set(uint texture, uint parameter, int value)
    {
        Rlgl.EnableTexture(texture);
        ((delegate* unmanaged<uint, uint, int, void>)Find("glTexParameteri"))(FlatTexture, parameter, value);
        Rlgl.DisableTexture();
    }

    /// <summary>Empties a texture, and lets it keep its colours in the order in which Skia paints fastest.</summary>
    public static void StoreBlueFirst(Texture2D texture)
    {
        Rlgl.EnableTexture(texture.Id);
        var reserve = (delegate* unmanaged<uint, int, uint, int, int, int, uint, uint, nint, void>)Find("glTexImage2D");
        reserve(FlatTexture, 0, RedFirst, texture.Width, texture.Height, 0, BlueFirst, Bytes, 0);
        Rlgl.DisableTexture();
    }

    public static void WriteBlueFirst(Texture2D texture, nint pixels)
    {
        Rlgl.EnableTexture(texture.Id);
        var write = (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, nint, void>)writeTexture;
        write(FlatTexture, 0, 0, 0, texture.Width, texture.Height, BlueFirst, Bytes, pixels);
        Rlgl.DisableTexture();
    }

    /// <summary>Copies a texture's pixels into memory, red first.</summary>
    public static void Read(Texture2D texture, nint pixels)
    {
        Rlgl.EnableTexture(texture.Id);
        ((delegate* unmanaged<uint, int, uint, uint, nint, void>)readTexture)(FlatTexture, 0, RedFirst, Bytes, pixels);
        Rlgl.DisableTexture();
    }

    /// <summary>Gives a framebuffer colours or depths with several samples for each pixel. They are freed with it.</summary>
    public static void AttachSamples(uint framebuffer, uint attachment, uint format, int samples, int width, int height)
    {
        uint buffer;
        ((delegate* unmanaged<int, uint*, void>)Find("glGenRenderbuffers"))(1, &buffer);
        ((delegate* unmanaged<uint, uint, void>)Find("glBindRenderbuffer"))(Renderbuffer, buffer);
        var reserve = (delegate* unmanaged<uint, int, uint, int, int, void>)Find("glRenderbufferStorageMultisample");
        reserve(Renderbuffer, samples, format, width, height);
        Bind(Framebuffer, framebuffer);
        var attach = (delegate* unmanaged<uint, uint, uint, uint, void>)Find("glFramebufferRenderbuffer");
        attach(Framebuffer, attachment, Renderbuffer, buffer);
        Bind(Framebuffer, 0);
        // Only its name is deleted here: the buffer lives for as long as the framebuffer holds it.
        ((delegate* unmanaged<int, uint*, void>)Find("glDeleteRenderbuffers"))(1, &buffer);
    }

    public static void DeleteFramebuffer(uint framebuffer) =>
        ((delegate* unmanaged<int, uint*, void>)Find("glDeleteFramebuffers"))(1, &framebuffer);

    /// <summary>Deletes what a program was joined from. Left alone, it would outlive the program.</summary>
    public static void DeleteParts(uint program, params ReadOnlySpan<uint> parts)
    {
        foreach (var part in parts)
        {
            ((delegate* unmanaged<uint, uint, void>)Find("glDetachShader"))(program, part);
            ((delegate* unmanaged<uint, void>)Find("glDeleteShader"))(part);
        }
    }

    /// <summary>
    /// Copies colours from one framebuffer to another, where 0 is the window. It stretches them, or blends each pixel's samples.
    /// </summary>
    public static void Copy(RenderTexture2D from, uint to, int width, int height)
    {
        var isStretched = from.Texture.Width != width || from.Texture.Height != height;
        Bind(ReadFramebuffer, from.Id);
        Bind(DrawFramebuffer, to);
        var blit = (delegate* unmanaged<int, int, int, int, int, int, int, int, uint, int, void>)blitFramebuffer;
        blit(0, 0, from.Texture.Width, from.Texture.Height, 0, 0, width, height, ColorBit, isStretched ? Linear : Nearest);
        Bind(Framebuffer, 0);
    }

    static void Bind(uint use, uint framebuffer) => ((delegate* unmanaged<uint, uint, void>)bindFramebuffer)(use, framebuffer);

    static nint Find(string name)
    {
        if (OperatingSystem.IsMacOS()) return Export("/System/Library/Frameworks/OpenGL.framework/OpenGL", name);
        if (!OperatingSystem.IsWindows()) return Export("libGL.so.1", name);
        // Windows keeps the oldest calls in its own library, and the others in the driver.
        return NativeLibrary.TryGetExport(NativeLibrary.Load("opengl32"), name, out var call) ? call : FindInDriver(name);
    }

    static nint Export(string library, string name) => NativeLibrary.GetExport(NativeLibrary.Load(library), name);

    [LibraryImport("opengl32", EntryPoint = "wglGetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindInDriver(string name);
}
