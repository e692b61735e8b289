using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace GameServer;

/// <summary>
/// Every request passes here. It checks signature and session, reads the body, runs the operation in one transaction of the store, and
/// writes what that answers: a text or bytes as they are, anything else as JSON with its names in lower case.
/// </summary>
sealed class Gate(WebApplication app, Keys keys, Sessions sessions, Store store, Week week)
{
    public const int MostFormBytes = 256 * 1024, MostUploadBytes = 16 * 1024 * 1024;

    public static readonly JsonSerializerOptions Json = new()
    {
        PropertyNamingPolicy = new LowerCase(),
        PropertyNameCaseInsensitive = true,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        AllowDuplicateProperties = false,
        Converters = { new JsonStringEnumConverter() },
    };

    /// <summary>For an operation that has nothing to say.</summary>
    public static readonly object Done = new();

    /// <summary>The operation may only read. Any number of these run side by side.</summary>
    public void Get(string path, Func<Request, object> operation) => InStore(HttpMethods.Get, path, operation, store.Reading);
    public void Post(string path, Func<Request, object> operation) => InStore(HttpMethods.Post, path, operation, store.Atomically);
    /// <summary>For a GET that also changes something.</summary>
    public void GetAndChange(string path, Func<Request, object> operation) => InStore(HttpMethods.Get, path, operation, store.Atomically);

    /// <summary>For slow work, during which the store must stay free for the others.</summary>
    public void Map(string method, string path, bool isSigned, Func<Request, object> operation) =>
        app.MapMethods(path, [method], new RequestDelegate(http => Serve(http, isSigned, operation)));

    void InStore(string method, string path, Func<Request, object> operation, Func<Func<object>, object> transaction) =>
        Map(method, path, isSigned: true, request =>
        {
            week.CloseIfOver();
            return transaction(() => operation(request));
        });

    async Task Serve(HttpContext http, bool isSigned, Func<Request, object> operation)
    {
        var (code, body) = await Answer(http, isSigned, operation);
        http.Response.StatusCode = (int)code;
        http.Response.ContentLength = body.Length;
        await http.Response.Body.WriteAsync(body);
    }

    async Task<(HttpErrorCodes, byte[])> Answer(HttpContext http, bool isSigned, Func<Request, object> operation)
    {
        try { return (SUCCESS, Bytes(operation(await Read(http, isSigned ? Admit(http.Request) : 0)))); }
        catch (Refusal refusal) { return (refusal.Code, Bytes(refusal.Message)); }
        catch (Exception error)
        {
            Console.Error.WriteLine($"{http.GetEndpoint()} failed: {error}");
            return ((HttpErrorCodes)StatusCodes.Status500InternalServerError, []);
        }
    }

    long Admit(HttpRequest request)
    {
        var key = request.Headers["order-by"].FirstOrDefault();
        if (!Guid.TryParseExact(key, "D", out var requestKey)) throw new Refusal(HEADER_ORDERBY_NOT_FOUND);
        var seed = request.Headers["seed"].FirstOrDefault() ?? throw new Refusal(HEADER_SEED_NOT_FOUND);
        var cookie = request.Cookies["session"] ?? "";
        var expected = KamunoAPICryptTools.GetRequestSignature(keys.SignatureKey, cookie, key);
        if (!KamunoAPICryptTools.CompareByteArrays(Bytes(seed), Bytes(expected))) throw new Refusal(CLIENT_SERVER_SEED_DOESNT_MATCH);
        return sessions.Admit(cookie, requestKey);
    }

    static async Task<Request> Read(HttpContext http, long account)
    {
        try
        {
            var upload = new MemoryStream();
            if (HttpMethods.IsPut(http.Request.Method))
            {
                http.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize = MostUploadBytes;
                await http.Request.Body.CopyToAsync(upload);
            }
            var form = http.Request.HasFormContentType ? await http.Request.ReadFormAsync() : FormCollection.Empty;
            return new(http, account, form, upload.ToArray());
        }
        catch (BadHttpRequestException error) when (error.StatusCode == (int)TOO_LARGE) { throw new Refusal(TOO_LARGE); }
        catch (Exception error) when (error is IOException or InvalidDataException or OperationCanceledException)
        {
            throw new Refusal(BAD_REQUEST);
        }
    }

    static byte[] Bytes(object answer) => answer switch
    {
        byte[] bytes => bytes,
        string text => Encoding.UTF8.GetBytes(text),
        _ => JsonSerializer.SerializeToUtf8Bytes(answer, Json),
    };

    sealed class LowerCase : JsonNamingPolicy
    {
        public override string ConvertName(string name) => name.ToLowerInvariant();
    }
}
