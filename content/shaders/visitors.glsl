// While the visitors attack, the end that they play towards is theirs.
uniform vec4 _VisitorsA = vec4(0.0);    // no alpha while there are none
uniform vec4 _VisitorsB = vec4(0.0);

bool isVisitors(vec3 place) { return _VisitorsA.a > 0.5 && place.z > 46.0 && abs(place.x) < 31.0; }
