using Tolvan;

namespace Shared;

/// <summary>The one wording in which all three socket protocols describe a refused request.</summary>
static class Refusal
{
    public static string Describe(Enum request, Result reason) => $"ReqError ProtocolId : {request}.  Result : {reason}";
}
