using System.Net;
using System.Text.Json;
using Microsoft.AspNetCore.Http;

namespace GameServer;

/// <summary>One request that has been let in, with its body read whole.</summary>
sealed class Request(HttpContext http, long account, IFormCollection form, Stream upload)
{
    /// <summary>Half as deep as an answer may be, for some of it is kept and told again inside one.</summary>
    static readonly JsonSerializerOptions shallow = new(Gate.Json) { MaxDepth = 32 };

    public long Account => account;
    public Stream Upload => upload;
    public IPAddress From => http.Connection.RemoteIpAddress ?? IPAddress.None;

    /// <summary>What stands in the place of {id} in the path.</summary>
    public string Id => http.Request.RouteValues["id"] as string ?? "";

    /// <summary>A field of the form, or else of the query.</summary>
    public string? FieldOrNone(string name) => form[name].FirstOrDefault() ?? http.Request.Query[name].FirstOrDefault();

    public string Field(string name, HttpErrorCodes ifMissing = USER_INCORRECT_PARAMETERS) =>
        FieldOrNone(name) ?? throw new Refusal(ifMissing);

    /// <summary>A whole number that is not negative.</summary>
    public int Amount(string name) =>
        !int.TryParse(Field(name, QUANTITY_NOT_FOUND), out var amount) ? throw new Refusal(QUANTITY_NOT_INTEGER)
        : amount < 0 ? throw new Refusal(QUANTITY_LESS_THAN_ZERO)
        : amount;

    /// <summary>The JSON in the field "data".</summary>
    public T Data<T>(HttpErrorCodes ifWrong) => Parse<T>(Field("data", ifWrong), ifWrong);

    public static T Parse<T>(string json, HttpErrorCodes ifWrong)
    {
        try
        {
            var data = JsonSerializer.Deserialize<T>(json, shallow) ?? throw new Refusal(ifWrong);
            // JSON can hold half a character. Where it is kept as it came, it would fail every later look at it.
            JsonSerializer.Serialize(Stream.Null, data, shallow);
            return data;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or ArgumentException)
        {
            throw new Refusal(ifWrong);
        }
    }

    public void SetSession(string cookie) =>
        http.Response.Headers.SetCookie = $"session={cookie}; Path=/; HttpOnly{(http.Request.IsHttps ? "; Secure" : "")}";
}
